/*
 * Fetches repaid orders page by page and shows them under the totals of the whole search. The list
 * asks `load` for each page; the first page's answer also fills `summary`, from which the totals
 * line and the period header are drawn. Nothing here reacts to a changed period or condition by
 * itself, so whoever renders it must change the `key` to start over.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AutoListView } from '@/common/component/listView/AutoListView';
import type { Refuse } from '@/common/component/listView/PagedRows';
import { TipArea } from '@/common/component/listView/TipArea';
import { FittingText } from '@/common/component/texts/FittingText';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { apiService } from '@/core/api/apiService';
import type { RepaidOrder, RepaymentSummary } from '@/core/api/statisticsApi';
import type { Maybe } from '@/core/api/types';
import { createFigureReader, withUnit } from '@/core/figure';
import { getRemovedEmptyKey } from '@/core/http/httpRequest';
import { isPad } from '@/platform/flags';
import { describePeriod } from './describePeriod';
import { RepaidOrderRow } from './RepaidOrderRow';

export interface RepayListViewProps {
  /** In milliseconds; 0 for any time. */
  startDate: number;
  endDate: number;
  /** A buyer's name or a ticket number. */
  condition: string;
  /** Whoever looks at today needs no period. */
  isToday: boolean;
}

/**
 * Kept outside the component so that the list gets the same function on every render.
 */
const drawRow = (order: RepaidOrder) => <RepaidOrderRow order={order} />;
const Separator = () => <View style={styles.separator} />;

/** What was looked for, under its totals. Another `key` looks for something else. */
export function RepayListView({ startDate, endDate, condition, isToday }: RepayListViewProps) {
  // Undefined until the first page has been answered, null if that answer carried no data.
  const [summary, setSummary] = useState<Maybe<RepaymentSummary>>();
  const load = async (pageNo: number, refuse: Refuse, pageSize: number) => {
    // 0 means no limit at that end, so it goes out as undefined and not as the time 0.
    const period = { startDate: startDate || undefined, endDate: endDate || undefined };
    const reply = await apiService.fetchRepayList(
      getRemovedEmptyKey({ condition, ...period, pageNo, pageSize }),
    );
    // A refused page hands its reply to the list and gives no rows. The summary stays as it was,
    // so totals that are already shown remain when a later page fails.
    if (reply.code !== 200) {
      refuse(reply);
      return [];
    }
    // Only the first page sets the totals; later pages add rows beneath them.
    if (pageNo === 1) setSummary(reply.data ?? null);
    return reply.data?.page?.pageList;
  };

  const read = createFigureReader(summary);
  const totals = [
    `总还款额：${withUnit(
      read(({ totalRepayAmount }) => totalRepayAmount),
      '元',
    )}`,
    `还款人数：${withUnit(
      read(({ repayCustomerCount }) => repayCustomerCount),
      '人',
    )}`,
    `还款订单数：${withUnit(
      read(({ repayCount }) => repayCount),
      '单',
    )}`,
  ].join('  ');
  // Looks at the first page, the only one kept in `summary`. If page 1 had 20 rows and page 2 has
  // none, this stays true and the period remains above the rows.
  const hasRows = Boolean(summary?.page?.pageList?.length);
  return (
    <View style={styles.page}>
      <TipArea>
        <FittingText style={styles.tip}>{totals}</FittingText>
      </TipArea>
      <AutoListView
        netWork={load}
        renderItem={drawRow}
        separator={Separator}
        header={() =>
          hasRows && !isToday && <Text style={styles.period}>{describePeriod(startDate, endDate)}</Text>
        }
        emptyView={
          <View style={styles.empty}>
            <Text style={styles.emptyText}>暂无订单信息</Text>
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  tip: { ...f.h1, color: color.tipTextOrangeColor },
  period: {
    ...f.h1,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    color: color.text_subtitle,
  },
  separator: bs.setHeight(16),
  empty: { ...bs.setHeight(780), ...bs.columnCenterC },
  emptyText: { ...bs.setFont(isPad ? 32 : 42), color: color.listThreeLevelTextGrayColor },
});
