import { Image, type ImageProps, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { designMetrics } from '@/common/style/designMetrics';
import { clamp } from '@/core/clamp';
import { getAppName } from '@/platform/brand';

const logo: ImageProps = { source: img.logo, accessibilityLabel: getAppName() };

/** Logo and line that head the form and the choice of a stall. */
export function Brand({ onPress }: { onPress?: () => void }) {
  return (
    <View style={styles.brand}>
      <DimPressArea activeOpacity={1} disabled={!onPress} onPress={onPress}>
        <Image {...logo} style={styles.logo} />
      </DimPressArea>
      <Text style={styles.title}>{getAppName()}让农批更简单</Text>
    </View>
  );
}

/** Design units above the logo: a third of what the form leaves free, so that it also fits on a pad. */
const free = designMetrics.height / designMetrics.unitWidth - 920;
const space = clamp(free / 3, 32, 220);

const styles = StyleSheet.create({
  brand: { ...bs.setPaddingTop(space), alignItems: 'center' },
  logo: bs.setSquareImageStyle(150),
  title: { ...bs.setMarginTop(28), ...bs.setFont(40), ...bs.setBold(700), color: color.text_main_title },
});
