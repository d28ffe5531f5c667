/*
 * Demonstrates guided tips in a gallery section: three elements tagged with the group "tour" form
 * a stepped guide, and one tagged "pages" gets a pressable list as its tip. Both paths take the
 * guide from IntroManage.getInstance(), hand options to setup and then call start. The group given
 * to setup has to match the group prop on the Intro elements, since that string is what ties the
 * two together here. The list's options stop the guide themselves before reporting the choice in a
 * toast.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BottomButton } from '@/common/component/button/VRNButton';
import { Intro } from '@/common/component/form/Intro';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { IntroManage } from '@/common/novice/IntroManage';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { Specimen } from '../Specimen';

export const title = 'Coach marks';

/**
 * Each string serves as the label, the React key and the toast text, so the entries must stay
 * distinct.
 */
const pages = ['小票', 'A4 销售单', '三联单'];

const tour = (extra = {}) => {
  const guide = IntroManage.getInstance();
  // The spread comes last, so a caller's keys win over these defaults. tour({ startIndex: 1 })
  // passes { group: 'tour', loop: true, startIndex: 1 }, and the buttons use an index one below
  // the step they aim at: 1 for step 2, 2 for step 3.
  guide.setup({ group: 'tour', loop: true, ...extra });
  guide.start();
};

/**
 * Reads styles, a const declared further down; that works because this runs on a press, after the
 * module has been evaluated.
 */
const pick = () => {
  const guide = IntroManage.getInstance();
  guide.setup({
    group: 'pages',
    location: 'autoBottom',
    showStepNumber: false,
    hiddenInnerView: true,
    maskStyle: styles.clear,
    contentRender: () => (
      <View style={styles.list}>
        {pages.map((page) => (
          <DimPressArea
            key={page}
            style={styles.option}
            onPress={() => {
              // The option's press handler has to end the guide itself; nothing else in this
              // handler would take the list off the screen.
              guide.stop();
              Toast.show(page);
            }}
          >
            <Text style={styles.text}>{page}</Text>
          </DimPressArea>
        ))}
      </View>
    ),
  });
  guide.start();
};

export function Component() {
  return (
    <>
      <Specimen name="A guide, closed after 4 seconds">
        <View style={styles.row}>
          <Intro group="tour" step={1} content="在这里选择货品开单">
            <BottomButton title="开单" style={styles.button} onPress={() => tour()} />
          </Intro>
          <Intro group="tour" step={2} content="赊欠的买家在这里还款">
            <BottomButton
              title="还款"
              theme="borderGreen"
              style={styles.button}
              onPress={() => tour({ startIndex: 1 })}
            />
          </Intro>
        </View>
      </Specimen>
      <Specimen name="A list hung on its button">
        <Intro group="pages" style={styles.picker}>
          <DimPressArea accessibilityRole="button" onPress={pick}>
            <Text style={styles.text}>选择纸张</Text>
          </DimPressArea>
        </Intro>
      </Specimen>
      <View style={styles.low}>
        <Intro group="tour" step={3} content="今天的营业额，点开可以看到每一笔" style={styles.total}>
          <Text style={styles.text}>今日营业额 8,620.50 元</Text>
        </Intro>
        <BottomButton
          title="整行提示"
          theme="borderGreen"
          style={styles.wide}
          onPress={() => tour({ startIndex: 2, fullWidth: true, extraSpace: true })}
        />
        <BottomButton title="从下面开始" onPress={() => tour({ startIndex: 2 })} />
      </View>
    </>
  );
}

/**
 * The low style puts a top margin of 700 above the third step, so the tour has a target far below
 * the first two.
 */
const styles = StyleSheet.create({
  row: { ...bs.rowSbC, ...bs.setPaddingHorizontal(32) },
  button: bs.setWidth(320),
  picker: {
    ...bs.setWidth(243),
    ...bs.setMarginLeft(32),
    ...bs.setPadding(16),
    backgroundColor: color.background_white_common,
  },
  wide: bs.setMarginBottom(24),
  clear: { backgroundColor: 'transparent' },
  list: {
    ...bs.setWidth(243),
    ...bs.setBorderRadius(8),
    backgroundColor: color.background_white_common,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.2)',
  },
  option: bs.setPadding(20),
  text: { ...bs.setFont(28), color: color.text_normal_black },
  low: { ...bs.setMarginTop(700), ...bs.setPaddingHorizontal(32) },
  total: { ...bs.setPadding(24), ...bs.setMarginBottom(24), backgroundColor: color.background_white_common },
});
