import { StyleSheet, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Text } from '@/common/component/typography/Text';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';

const signs = [
  { kind: 'payableLess', sign: '－', name: '应付款减少' },
  { kind: 'payableMore', sign: '＋', name: '应付款增加' },
] as const;

export type SignedKind = (typeof signs)[number]['kind'];

interface SignSwitchProps {
  value: string;
  onChange: (kind: SignedKind) => void;
}

/** Whether a fee lowers what a supplier gets, or raises it. */
export const SignSwitch = ({ value, onChange }: SignSwitchProps) => (
  <View accessibilityRole="radiogroup" style={styles.signs}>
    {signs.map(({ kind, sign, name }) => {
      const isActive = kind === value;
      return (
        <DimPressArea
          key={kind}
          accessibilityRole="radio"
          accessibilityLabel={name}
          aria-checked={isActive}
          style={[styles.sign, isActive && styles.active]}
          onPress={() => !isActive && onChange(kind)}
        >
          <Text style={[styles.text, isActive && styles.activeText]}>{sign}</Text>
        </DimPressArea>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  signs: { flexDirection: 'row', gap: bs.setWidth(24).width, ...bs.setMarginLeft(12) },
  sign: {
    ...bs.setSquareImageStyle(80),
    ...bs.setBorderRadius(8),
    ...bs.setBorderWidth(2),
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: color.background_green_common,
    backgroundColor: color.background_white_common,
  },
  active: { backgroundColor: color.background_green_common },
  text: { ...f.hb4, color: color.text_green },
  activeText: { color: color.text_white },
});
