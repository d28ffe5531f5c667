/*
 * Shows goods as plain text on a white card, with a stamp picture laid over its corner. Each line
 * puts a title beside its value, and the styles keep room at the right of the first two lines so
 * that long text doesn't run under the stamp. There is no state and no input: what the three props
 * hold is what stands on the page. A missing or empty unit is shown as 件, while a price of 0 is
 * still shown as 0.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { Maybe } from '@/core/api/types';
import type { Operand } from '@/core/num';

interface DisabledProductProps {
  name: string;
  unit?: Maybe<string>;
  price?: Operand;
}

/**
 * The title is split into characters so that the row can spread them over its fixed width. Each
 * character is its own key, so a title must not hold the same one twice.
 */
const Line = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.line}>
    <View style={styles.title}>
      {[...title].map((character) => (
        <Text key={character} style={styles.titleText}>
          {character}
        </Text>
      ))}
    </View>
    <Text style={styles.text}>{text}</Text>
  </View>
);

/** Goods that nobody sells for now, to be read only. */
export const DisabledProduct = ({ name, unit, price }: DisabledProductProps) => (
  <View style={styles.page}>
    <View style={styles.card}>
      <View style={styles.besideStamp}>
        <Line title="货品名称" text={name} />
        <Line title="单位" text={unit || '件'} />
      </View>
      <Line title="销售单价" text={String(price ?? '')} />
      <Image source={img.goodsStopUse} style={styles.stamp} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  card: {
    ...bs.setMarginTop(16),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    backgroundColor: color.background_white_common,
  },
  besideStamp: bs.setPaddingRight(148),
  line: { flexDirection: 'row', ...bs.setPaddingVertical(18) },
  // Short titles are spread over the width of the long ones.
  title: { ...bs.rowSbC, ...bs.setWidth(132), ...bs.setMarginRight(32) },
  titleText: { ...bs.setFont(32), color: color.text_subtitle },
  text: { flex: 1, ...bs.setFont(32), fontWeight: 'bold', color: color.text_main_color },
  stamp: { position: 'absolute', ...bs.setTop(16), ...bs.setRight(32), ...bs.setSquareImageStyle(132) },
});
