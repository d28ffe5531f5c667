/*
 * Stacks one block per level: a dashed divider before each block but the first, a heading with
 * name and pack label, then whatever the caller's function returns for that level. It keeps no
 * state, so the values and their changes stay with the caller, as GoodsStock shows.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { GoodsLabel } from '@/common/component/labels/GoodsLabel';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { GoodsFormLevel } from '../fields/GoodsFormLevel';
import { toText } from '../fields/goodsChecks';

interface LevelBlocksProps {
  /**
   * With 番茄 and a level named 大 the heading reads 番茄-大; a level without a name shows 番茄 alone.
   */
  productName: string;
  /**
   * formId serves as the React key, so it must differ between levels, or the fields of two blocks
   * could get mixed up.
   */
  levels: readonly GoodsFormLevel[];
  children: (level: GoodsFormLevel, index: number) => ReactNode;
}

/** The settings of each level under its name. */
export const LevelBlocks = ({ productName, levels, children }: LevelBlocksProps) => (
  <View style={styles.blocks}>
    {levels.map((level, index) => (
      <Fragment key={level.formId}>
        {index > 0 && <View style={styles.divider} />}
        <View style={styles.heading}>
          <Text style={styles.name}>{level.level ? `${productName}-${level.level}` : productName}</Text>
          <GoodsLabel size="big" goodsKindType={level.packKind} packWeight={toText(level.packWeight)} />
        </View>
        {children(level, index)}
      </Fragment>
    ))}
  </View>
);

const styles = StyleSheet.create({
  blocks: {
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    backgroundColor: color.background_white_common,
  },
  heading: { ...bs.rowStartC, ...bs.setPaddingVertical(16) },
  name: {
    flexShrink: 1,
    ...bs.setFont(34),
    ...bs.setMarginRight(16),
    fontWeight: '700',
    color: color.text_main_color,
  },
  divider: {
    height: 0,
    ...bs.setMarginVertical(16),
    ...bs.setBorderTopWidth(2),
    borderStyle: 'dashed',
    borderColor: color.border_common,
  },
});
