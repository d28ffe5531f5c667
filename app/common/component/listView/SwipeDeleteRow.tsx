import { type ReactNode, type Ref, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { isPad } from '@/platform/flags';
import { createTapGuard } from '../press/createTapGuard';
import { DimPressArea } from '../press/DimPressArea';
import { SwipeRow, type SwipeRowHandle } from './SwipeRow';

export interface SwipeDeleteRowProps {
  ref?: Ref<SwipeRowHandle>;
  /** The second tap on the button; the first one only asks. */
  onDelete: () => void;
  velocityContribution?: number;
  onSwipe?: () => void;
  onOpen?: () => void;
  onClosed?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const BUTTON_WIDTH = isPad ? 120 : 90;

/** A row that slides open to a delete button, which asks for a second tap. */
export function SwipeDeleteRow({ onDelete, onClosed, ...rest }: SwipeDeleteRowProps) {
  const [sureCancel, setSureCancel] = useState(false);
  // A double tap would answer a question that nobody has read.
  const [guardTap] = useState(createTapGuard);
  return (
    <SwipeRow
      {...rest}
      openDistance={BUTTON_WIDTH}
      onClosed={() => {
        setSureCancel(false);
        onClosed?.();
      }}
      layer={
        <View style={styles.layer}>
          <DimPressArea
            accessibilityRole="button"
            activeOpacity={1}
            style={styles.button}
            onPress={() => guardTap(() => (sureCancel ? onDelete() : setSureCancel(true)))}
          >
            <Text style={styles.text}>{sureCancel ? '确认删除' : '删除'}</Text>
          </DimPressArea>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  layer: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'flex-end',
    backgroundColor: color.background_page_gray,
  },
  button: { width: BUTTON_WIDTH, ...bs.rowCenterC, backgroundColor: color.text_red_warning },
  text: { ...f.h2, color: color.text_white },
});
