import dayjs from 'dayjs';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import type { DutyOperateItem } from '../shift/ClassesCountDataModel';

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    /** The list of shifts folds itself. */
    reloadCanShrinkList: undefined;
  }
}

const LONGEST_NAME = 6;

const shortName = (name: string): string => {
  const letters = [...name];
  return letters.length > LONGEST_NAME ? `${letters.slice(0, LONGEST_NAME - 1).join('')}…` : name;
};

/** From when to when; a time of 0 isn't known. */
const describeShift = ({ startTime, handTime }: Pick<DutyOperateItem, 'startTime' | 'handTime'>) =>
  [startTime, handTime]
    .filter((time) => time !== 0)
    .map((time) => dayjs(time).format('MM-DD HH:mm'))
    .join(' ~ ');

export interface CanShrinkListProps {
  dataSource: readonly DutyOperateItem[];
  onClick?: (shift: DutyOperateItem, index: number) => void;
  /** How many rows are on show while the list is folded. */
  showColumn?: number;
}

/** A shift in each row. More than a few are folded until somebody asks for them. */
export function CanShrinkList({ dataSource, onClick, showColumn = 1 }: CanShrinkListProps) {
  const [visible, setVisible] = useState(false);
  useDeviceEvent('reloadCanShrinkList', () => setVisible(false));
  const shown = visible ? dataSource : dataSource.slice(0, showColumn);
  return (
    <>
      <View style={styles.chips}>
        {shown.map((shift, index) => (
          <DimPressArea
            key={shift.handId}
            accessibilityRole="button"
            style={styles.chip}
            onPress={() => onClick?.(shift, index)}
          >
            <Text style={styles.name}>{shortName(shift.personName)}</Text>
            <Text numberOfLines={1} style={styles.time}>
              {describeShift(shift)}
            </Text>
          </DimPressArea>
        ))}
      </View>
      {dataSource.length > showColumn && (
        <DimPressArea accessibilityRole="button" style={styles.toggle} onPress={() => setVisible(!visible)}>
          <Text style={styles.toggleText}>{visible ? '收起列表' : '展开更多'}</Text>
          <Image
            source={visible ? img.topTriangleGreen : img.bottomTriangleGreen}
            resizeMode="contain"
            style={styles.triangle}
          />
        </DimPressArea>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  chips: { ...bs.setPaddingHorizontal(24), ...bs.setPaddingVertical(16), gap: bs.setHeight(16).height },
  chip: {
    ...bs.rowStartC,
    ...bs.setHeight(64),
    ...bs.setBorderRadius(32),
    ...bs.setPaddingHorizontal(28),
    backgroundColor: color.background_page_common,
  },
  name: { ...bs.setFont(28), flexShrink: 0, fontWeight: '700', color: color.text_main_color },
  time: { ...bs.setFont(26), flex: 1, ...bs.setMarginLeft(24), color: color.text_subtitle },
  toggle: {
    ...bs.rowCenterC,
    ...bs.setHeight(88),
    borderTopWidth: 1,
    borderTopColor: color.border_common,
  },
  toggleText: { ...bs.setFont(28), color: color.text_subtitle },
  triangle: { ...bs.setSquareImageStyle(24), ...bs.setMarginLeft(8) },
});
