/*
 * Makes one button for each kind of result banner and one more for a banner that names a buyer. A
 * tap on the banner answers with a toast that tells its kind.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { ToastType, VrnToast } from '@/base/common/components/VRNToast/VrnToast';
import { Openers } from '../Openers';

export const title = 'Result banner';

/**
 * The type asks for each name in `ToastType`, so a new kind doesn't compile until it has an amount
 * here.
 */
const amounts: Record<keyof typeof ToastType, string> = {
  cash: '123.5',
  credit: '8600',
  repayment: '20000',
  memoCreate: '99999999.99',
  importHistortCredit: '1580.00',
  returnGood: '36.8',
  collectBasket: '240',
};

/**
 * Looks the name up by the enum's value.
 */
const tapped = (type: ToastType) => Toast.show(`已点击 ${ToastType[type]}`);

const kinds = Object.entries(amounts).map(
  ([name, amount]) =>
    [name, () => VrnToast.showTip(ToastType[name as keyof typeof amounts], amount, tapped)] as const,
);

const actions = {
  ...Object.fromEntries(kinds),
  'importHistortCredit, with a buyer': () =>
    VrnToast.showTip(ToastType.importHistortCredit, '99999999.99', tapped, {
      buyerName: '城南农贸市场张记蔬菜批发部',
    }),
};

export function Component() {
  return <Openers actions={actions} />;
}
