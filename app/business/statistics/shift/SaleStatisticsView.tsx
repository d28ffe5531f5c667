/*
 * Connects the sale card to the pages behind its figures. The card reports a `SaleCell`, the
 * `open` table finds the action for it, and most of these push a route with the shifts in the form
 * that route takes. The shifts come from two sources: `routeData` is what the page was opened
 * with, while the ids are read from the loaded `data`.
 */
import { useState } from 'react';
import { executeOnce } from '@/core/executeOnce';
import { toQuery } from '@/core/http/addressQuery';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { configManager } from '@/login/config/configManager';
import { umAnalyticOnEvent } from '@/platform/analytics';
import type { ClassesCountDataModel } from './ClassesCountDataModel';
import { ClassesSaleStatisticsCardView, type SaleCell } from './ClassesSaleStatisticsCardView';
import { createClassesRequestParam } from './classesRequestParam';
import type { ShiftParts, ShiftSelection } from './ShiftSelection';
import { showSaleAmountDetail } from './showSaleAmountDetail';
import { tricycleFarePage } from './tricycleFarePage';

interface SaleStatisticsViewProps {
  data: ClassesCountDataModel;
  /** The shifts that the page shows. */
  routeData: ShiftSelection;
  navigation: CallerProps['navigation'];
}

type PayType = 'OUTGOING' | 'INCOME';

/** Page of what the stall has spent or taken in besides its sales. */
function spendRecordAddress(handIdList: readonly unknown[], employUid: unknown, payType: PayType): string {
  // With no ids the entry is `undefined` instead of an empty string, and `employUid` is what names
  // the shift.
  const query = {
    handIdList: handIdList.length > 0 ? handIdList.join(',') : undefined,
    employUid,
    disableHandAcc: configManager.getDisableHandAcc(),
    payType,
  };
  return `app-sale-statistic-spend-record?${toQuery(query)}`;
}

/** What some shifts have sold. Each figure leads to what is behind it. */
export function SaleStatisticsView({ data, routeData, navigation }: SaleStatisticsViewProps) {
  const { dutySaleVO, dutyOperateList, startTime, endTime } = data;
  // The wider type lets `employUid` be read from any kind of selection; for merged shifts it is
  // `undefined`.
  const { employUid }: ShiftParts = routeData;
  const ids = dutyOperateList.map(({ handId }) => handId);
  // Stays an empty object when there are no ids. Spreading it then changes nothing, whereas an
  // empty `handIdList` would count as a given one and win over a `handId`.
  const shiftIds = ids.length > 0 ? { handIdList: ids } : {};
  // A function, so that `setProps` runs at the tap, right before the push, and not during render.
  const tool = () => navigatorTool.setProps({ navigation });

  // Kept in state so that one guard lives as long as the component; a new one at each render would
  // forget earlier taps. `openOrders` and `openCredit` share it.
  const [once] = useState(() => executeOnce((open: () => void) => open(), 1500));
  const ofShifts = { startDate: startTime, endDate: endTime, tag: 'classesSaleCount' };
  const openOrders = () =>
    once(() =>
      tool().push('BatchOrderList', {
        ...routeData,
        ...ofShifts,
        searchType: 1,
        pageType: 'classes',
        classesRequestParam: createClassesRequestParam(false, routeData, dutyOperateList),
      }),
    );
  const openCredit = () =>
    once(() =>
      tool().push('BatchOrderList', {
        ...ofShifts,
        searchType: 3,
        pageType: 'credit',
        classesRequestParam: createClassesRequestParam(true, routeData, dutyOperateList),
      }),
    );
  const openSpendRecord = (payType: PayType) =>
    tool().push('PublicWeb', { title: '收支记录', url: spendRecordAddress(ids, employUid, payType) });

  // Typed as a full record, so a new `SaleCell` without an action here doesn't compile.
  const open: Readonly<Record<SaleCell, () => void>> = {
    // Opens a dialog first. Its fee rows call back with '0' or '1', and only then is a page
    // pushed.
    faceAmount: () =>
      showSaleAmountDetail(dutySaleVO, (flag) =>
        tricycleFarePage(flag, { navigation, startTime, endTime, handIdList: ids, employUid }),
      ),
    credit: openCredit,
    earlierRepayments: () => {
      umAnalyticOnEvent('classesCountHisRepayAmountClick');
      tool().push('RepayRecord', { ...routeData, ...shiftIds });
    },
    changedOrders: () => {
      umAnalyticOnEvent('classesCountCancelRefundChangeClick');
      tool().push('ClassesBillStatistic', { ...shiftIds, ...routeData });
    },
    collectedCredit: () => {
      umAnalyticOnEvent('classesCountHisCreditRepaymentClick');
      tool().push('RepayRecord', { ...routeData, ...shiftIds, type: 'creditRepayment' });
    },
    expenses: () => openSpendRecord('OUTGOING'),
    otherIncome: () => openSpendRecord('INCOME'),
  };

  return (
    <ClassesSaleStatisticsCardView
      sale={dutySaleVO}
      rightClick={openOrders}
      onclickItem={(cell) => open[cell]()}
    />
  );
}
