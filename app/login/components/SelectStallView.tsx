import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useBackKey } from '@/common/component/layers/useBackKey';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { StallChoice } from '@/core/api/sessionApi';
import { Brand } from './Brand';

interface SelectStallViewProps {
  stallList: StallChoice[];
  selectStall: (stallId: StallChoice['stallId']) => void;
  goBack: () => void;
}

/** Takes the form's place for a person who belongs to several stalls. */
export function SelectStallView({ stallList, selectStall, goBack }: SelectStallViewProps) {
  useBackKey(goBack);
  return (
    <View style={styles.view}>
      <Brand />
      <Text accessibilityRole="header" style={styles.title}>
        选择商行
      </Text>
      <ScrollView style={styles.list} alwaysBounceVertical={false}>
        {stallList.map(({ stallId, stallName }) => (
          <DimPressArea
            key={stallId}
            accessibilityRole="button"
            clickInterval={1000}
            style={styles.row}
            onPress={() => selectStall(stallId)}
          >
            <Text numberOfLines={2} style={styles.name}>
              {stallName}
            </Text>
            <Image source={img.iconRightArrowGray} style={styles.arrow} />
          </DimPressArea>
        ))}
      </ScrollView>
      <DimPressArea accessibilityRole="button" style={styles.back} onPress={goBack}>
        <Text style={styles.backTitle}>返回登录</Text>
      </DimPressArea>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, alignItems: 'center' },
  title: {
    ...bs.setMarginTop(56),
    ...bs.setMarginBottom(24),
    ...bs.setFont(36),
    ...bs.setBold(700),
    color: color.text_main_title,
  },
  list: { ...bs.setWidth(590), ...bs.setMaxHeight(720), flexGrow: 0 },
  row: {
    ...bs.rowSbC,
    ...bs.setHeight(104),
    ...bs.setPaddingHorizontal(32),
    ...bs.setMarginBottom(20),
    ...bs.setBorderRadius(8),
    backgroundColor: color.background_page_common,
  },
  name: {
    ...bs.setFont(32),
    flexShrink: 1,
    lineHeight: bs.setHeight(42).height,
    color: color.text_main_title,
  },
  arrow: bs.setSquareImageStyle(32),
  back: { ...bs.setPaddingVertical(24), ...bs.setPaddingHorizontal(40) },
  backTitle: { ...bs.setFont(30), color: color.text_green },
});
