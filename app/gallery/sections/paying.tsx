/*
 * Shows the pay method selector with and without amounts, and two pickers for a time in the past.
 * The selector is not told the number of methods through its props: Component writes them to the
 * shared configManager while rendering, before the selectors below it render. The selected method
 * and the picked time are local state.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import {
  showCashDatePicker,
  showPutStorageDatePicker,
  type TimeCallback,
} from '@/common/component/business/datePickers/datePickers';
import { PayMethodSelector } from '@/common/component/business/payMethod/PayMethodSelector';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { configManager } from '@/login/config/configManager';
import { Openers } from '../Openers';
import { Specimen } from '../Specimen';

export const title = 'Paying';

/**
 * In milliseconds, so 40 * HOUR is 144,000,000.
 */
const HOUR = 3_600_000;
/**
 * The position sets the number of the method: the first name gets payMethod 1 and sort 0.
 */
const names = ['现金', '微信', '支付宝', '银行卡', '挂账', '农贸市场一卡通', '支票', '对公转账'];
const icons = ['cash', 'wechat', 'alipay', 'card'];

/** Gives the stall as many ways to pay. */
function offer(count: number): void {
  // Replaces the list on each call. The icons repeat after four, so the sixth name, at index 5,
  // takes icon 5 % 4 = 1. A count above eight would still give eight methods, as slice stops at
  // the end.
  configManager.init({
    payMethodConfigList: names.slice(0, count).map((description, index) => ({
      payMethod: index + 1,
      description,
      enable: true,
      sort: index,
      selectedImg: `/pay/${icons[index % icons.length]}_chosen.png`,
      unselectedImg: `/pay/${icons[index % icons.length]}.png`,
    })),
  });
}

/**
 * Amounts come as numbers and as text. Methods 5 to 8 have no entry, which matters once eight ways
 * are on offer.
 */
const amounts = [
  { payMethod: 1, amount: 200 },
  { payMethod: 2, amount: '56.5' },
  { payMethod: 3, amount: 0 },
  { payMethod: 4, amount: 1234567.89 },
];

/**
 * "chosen" is read on mount only; the caller changes the key when it wants the selection to start
 * over.
 */
function PayMethods({ chosen, mixMode }: { chosen: number; mixMode?: boolean }) {
  const [selected, setSelected] = useState(chosen);
  return (
    <PayMethodSelector
      selected={selected}
      onPressIndex={setSelected}
      mixMode={mixMode}
      payMethodAmountList={amounts}
    />
  );
}

function Times() {
  const [time, setTime] = useState('当前时间');
  // An empty choice keeps the earlier text. The parts are joined without a separator.
  const take: TimeCallback = (choice) => {
    if (choice) setTime(choice.join(''));
  };
  return (
    <>
      <Text style={styles.time}>{time}</Text>
      <Openers
        actions={{
          // The time is worked out at the press, so it lies 40 hours before that moment and not
          // before the first render.
          showCashDatePicker: () => showCashDatePicker(null, Date.now() - 40 * HOUR, take),
          showPutStorageDatePicker: () => showPutStorageDatePicker(null, take, 3),
        }}
      />
    </>
  );
}

/**
 * The count is the key of both selectors, so they mount again when it changes. The first one
 * starts on count - 1, the last index: 3 for four ways, 7 for eight.
 */
export function Component() {
  const [count, setCount] = useState(4);
  offer(count);
  return (
    <>
      <Specimen name="PayMethodSelector">
        <PayMethods key={count} chosen={count - 1} />
      </Specimen>
      <Specimen name="PayMethodSelector with amounts">
        <PayMethods key={count} chosen={1} mixMode />
      </Specimen>
      <Openers actions={{ '4 ways to pay': () => setCount(4), '8 ways to pay': () => setCount(8) }} />
      <Specimen name="Hours that lie back">
        <Times />
      </Specimen>
    </>
  );
}

const styles = StyleSheet.create({
  time: { ...bs.setFont(32), ...bs.setPaddingHorizontal(32), color: color.text_main_color },
});
