/*
 * Lays the kit's buttons out in wrapping grids: first one `BottomButton` for each listed theme,
 * then special states, then the other shapes. It keeps no state, so what changes on a tap comes
 * from the buttons themselves.
 */
import { StyleSheet, View } from 'react-native';
import {
  ArrowButton,
  BottomButton,
  CardButton,
  NormalButton,
  RoundButton,
} from '@/common/component/button/VRNButton';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { Specimen } from '../Specimen';

export const title = 'Buttons';

/**
 * `as const` keeps the names as literals, so each is checked against the button's `theme`
 * property. The list is kept by hand: a theme that is not in it is simply not drawn, and nothing
 * fails.
 */
const themes = [
  'green',
  'borderGreen',
  'borderRed',
  'borderBlue',
  'danger',
  'borderGray',
  'gray',
  'greenChecked',
  'disable',
  'white',
] as const;

/**
 * Taps lead nowhere; they only let the buttons show how they react.
 */
const press = () => undefined;

/**
 * The selected button gets both titles and a colour for the selected one, and the disabled one
 * gets a tip, so that these properties have something to act on.
 */
export function Component() {
  return (
    <>
      <Specimen name="BottomButton, every theme">
        <View style={styles.grid}>
          {themes.map((theme) => (
            <BottomButton key={theme} theme={theme} title={theme} style={styles.cell} onPress={press} />
          ))}
        </View>
      </Specimen>
      <Specimen name="With an icon, disabled with a tip, selected">
        <View style={styles.grid}>
          <BottomButton icon={img.addWhite} title="新增货品" style={styles.cell} onPress={press} />
          <BottomButton disable disableTip="请先选择货品" title="收银" style={styles.cell} onPress={press} />
          <NormalButton
            selected
            title="全部"
            selectedTitle="已选全部"
            selectedTitleColor="#01B755"
            style={styles.cell}
            onPress={press}
          />
        </View>
      </Specimen>
      <Specimen name="ArrowButton, RoundButton, CardButton">
        <View style={styles.grid}>
          <ArrowButton title="查看全部" onPress={press} />
          <RoundButton title="去还款" style={styles.round} onPress={press} />
          <CardButton title="货品管理" icon={img.iconGoodsMangementGreen} onPress={press} />
        </View>
      </Specimen>
    </>
  );
}

/**
 * Cells share one width, so buttons with long and short titles line up when the row wraps. The
 * radius of `round` is half its height, which makes the ends half circles.
 */
const styles = StyleSheet.create({
  grid: {
    ...bs.rowStartC,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    flexWrap: 'wrap',
    gap: 12,
    backgroundColor: '#ffffff',
  },
  cell: bs.setWidth(320),
  round: { ...bs.setHeight(56), ...bs.setPaddingHorizontal(32), ...bs.setBorderRadius(28) },
});
