import dayjs from 'dayjs';
import type { ImageSourcePropType } from 'react-native';
import type { BatchStat, ProductStat, ShiftReply, ShiftSales } from '@/core/api/shiftReplies';
import type { Id, Maybe } from '@/core/api/types';
import { num, type Operand } from '@/core/num';
import { readStamp } from '@/core/readTime';
import { configManager, getPayDescWithPayMethod } from '@/login/config/configManager';
import { isSameKey } from '@/login/config/roleGroup';

/** What a shift's sales come to. Each part of the face amount has a figure of its own. */
const figures = [
  'orderSaleAmount',
  'workCount',
  'creditAmount',
  'hisRepayAmount',
  'todayRepayAmount',
  'expendAmount',
  'otherIncomeAmount',
  'invalidOrChangeCount',
  'paymentAmount',
  'goodsAmount',
  'goodsExtraAmount',
  'billFee',
  'tradeFee',
  'packFee',
  'discountAmount',
  'overchargeAmount',
  'chargeOrderFree',
  'basketAmount',
  'noteAmount',
  'tricycleFee',
] as const satisfies readonly (keyof ShiftSales)[];
type Figure = (typeof figures)[number];

/** A shift that was handed over. */
export interface DutyOperateItem {
  personName: string;
  employUid?: Id;
  handId: Id;
  /** In milliseconds; 0 when it isn't known. */
  startTime: number;
  handTime: number;
}

export interface PayMethodIncomeItem {
  title: string;
  amount: number;
  icon?: ImageSourcePropType;
  payMethod: number;
}

export interface DutySale extends Readonly<Record<Figure, number>> {
  payMethodList: readonly PayMethodIncomeItem[];
  /** Of the pay methods; 0 when none has brought anything. */
  maxPayAmount: number;
}

export interface ClassesCountDataModel {
  /** Empty for an open shift. */
  dutyOperateList: readonly DutyOperateItem[];
  dutySaleVO: DutySale;
  /** The period, as 03-05 08:00 至 18:30. */
  handTimeStr: string;
  startTime: number;
  endTime: number;
  employName?: string;
  employType?: number;
  /** Names the shifts to the page of what they have taken in and spent. */
  balanceSn?: Id;
  batchStat?: BatchStat;
  productStat?: ProductStat;
}

/** Amounts and times come as numbers or texts, or not at all. */
const toNumber = (value: Operand): number => num.plus(value, 0);

function createDutySale(sale: Maybe<ShiftSales>): DutySale {
  const configs = configManager.getPayMethodConfigList();
  const payMethodList = (sale?.payMethodList ?? [])
    .map(({ payMethod, amount }) => {
      const icon = configs.find((config) => isSameKey(config.payMethod, payMethod))?.unselectedImg;
      return {
        title: getPayDescWithPayMethod(payMethod),
        amount: toNumber(amount),
        icon: icon ? { uri: String(icon) } : undefined,
        payMethod: Number(payMethod),
      };
    })
    .filter(({ amount }) => amount !== 0);
  const amounts = Object.fromEntries(figures.map((name) => [name, toNumber(sale?.[name])]));
  return {
    ...(amounts as Record<Figure, number>),
    payMethodList,
    maxPayAmount: Math.max(0, ...payMethodList.map(({ amount }) => amount)),
  };
}

function describePeriod(startTime: number, endTime: number): string {
  const [start, end] = [dayjs(startTime), dayjs(endTime)];
  const format = start.isSame(end, 'year') ? 'MM-DD HH:mm' : 'YYYY-MM-DD HH:mm';
  return `${start.format(format)} 至 ${end.format(start.isSame(end, 'day') ? 'HH:mm' : format)}`;
}

export const initialClassesCountDataModel: ClassesCountDataModel = {
  dutyOperateList: [],
  dutySaleVO: {
    ...(Object.fromEntries(figures.map((name) => [name, 0])) as Record<Figure, number>),
    payMethodList: [],
    maxPayAmount: 0,
  },
  handTimeStr: '',
  startTime: 0,
  endTime: 0,
};

/** Shifts that were handed over and aren't found have nothing; an open one has a period before its first sale. */
export function createModelWithData(data: ShiftReply, isOnDuty: boolean): ClassesCountDataModel {
  if (!isOnDuty && toNumber(data.total) === 0) return initialClassesCountDataModel;
  const { employName, employType, balanceSn, batchStat, productStat } = data;
  const startTime = readStamp(data.startTime);
  const endTime = readStamp(data.endTime);
  return {
    dutyOperateList: (data.dutyOperateList ?? []).map((shift) => ({
      personName: shift.personName ?? '',
      employUid: shift.employUid ?? undefined,
      handId: shift.handId,
      startTime: readStamp(shift.startTime),
      handTime: readStamp(shift.handTime),
    })),
    dutySaleVO: createDutySale(data.dutySaleVO),
    handTimeStr: describePeriod(startTime, endTime),
    startTime,
    endTime,
    employName: employName ?? undefined,
    employType: employType == null || employType === '' ? undefined : Number(employType),
    balanceSn: balanceSn ?? undefined,
    batchStat: batchStat ?? undefined,
    productStat: productStat ?? undefined,
  };
}
