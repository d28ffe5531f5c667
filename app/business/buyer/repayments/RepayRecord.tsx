/*
 * Shows repayments grouped by buyer, with totals above them and a way into each repayment. The
 * list calls `load`, which sends the route's parameters and the checkbox state to
 * fetchBuyerRepayRecordList; rows return to the list, while totals come through a callback into
 * state held here. Ticking the checkbox raises `edition`, the list's key, so a new list starts
 * again from page 1.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOn } from '@/common/component/business/orderRows/orderRowTexts';
import { AutoListView } from '@/common/component/listView/AutoListView';
import type { Refuse } from '@/common/component/listView/PagedRows';
import { PageContainer } from '@/common/component/page/PageContainer';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { CommonParams, ScreenProps } from '@/core/navigation/RouteParams';
import { useLatest } from '@/core/useLatest';
import { fetchBuyerRepayRecordList, type RepayRecordQuery } from './fetchBuyerRepayRecordList';
import { RepaidBuyerGroup } from './RepaidBuyerGroup';
import { RepayRecordHeader } from './RepayRecordHeader';
import type { RepaidBuyer, RepaymentEntry, RepayRecordTotals } from './repayRecordRequest';

/**
 * The flag is left out of the query's fields because it means something else here: in the route it
 * offers the checkbox, in the query it filters the rows.
 */
export interface RepayRecordParams extends Omit<RepayRecordQuery, 'onlineRepayFlag'> {
  /** Offers to list only repayments from buyers' phones. */
  onlineRepayFlag?: boolean | string;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    RepayRecord: RepayRecordParams;
  }
}

const Gap = () => <View style={styles.gap} />;

/** What buyers have repaid, in a period or in some shifts. */
export function RepayRecord(props: ScreenProps<'RepayRecord'>) {
  const { navigation, route } = props;
  // analyticTitle is split off so that it goes neither into the query nor on to RepayDetail.
  const { analyticTitle, ...params } = (route.params ?? {}) as RepayRecordParams & CommonParams;
  // Held outside the list, so the header and its checkbox stay in place while a new edition loads.
  const [totals, setTotals] = useState<RepayRecordTotals>();
  const [isOnlineOnly, setIsOnlineOnly] = useState(false);
  /** Another one throws the list away and loads it again. */
  const [edition, setEdition] = useState(0);
  const latestEdition = useLatest(edition);

  const reload = () => setEdition((before) => before + 1);
  // Keeps the edition it was created with. The checkbox state comes after the spread, so it
  // replaces the route's flag of the same name.
  const load = (pageNo: number, refuse: Refuse, pageSize: number) =>
    fetchBuyerRepayRecordList(
      { pageNo, pageSize },
      { ...params, onlineRepayFlag: isOnlineOnly },
      (loaded) => {
        // A late answer for a discarded list must not overwrite the totals: one asked for in
        // edition 0 is ignored once the checkbox has made it 1.
        if (edition === latestEdition.current) setTotals(loaded);
      },
      refuse,
    );

  const latestParams = useLatest(params);
  // `params` is a new object on each render, so it is read through the ref to keep this function,
  // and drawGroup with it, unchanged. The route's parameters are spread last: a handId given there
  // wins over the entry's own.
  const open = useCallback(
    (entry: RepaymentEntry) =>
      navigatorTool.setProps({ navigation }).push('RepayDetail', { ...entry, ...latestParams.current }),
    [navigation],
  );
  const drawGroup = useCallback(
    (buyer: RepaidBuyer) => <RepaidBuyerGroup buyer={buyer} onOpen={open} />,
    [open],
  );

  return (
    <PageContainer title="还款记录" showBottomLine leftItem={{ layout: 'back' }}>
      <View style={styles.page}>
        <AutoListView
          key={edition}
          netWork={load}
          canPage={params.type !== 'statistic'}
          renderItem={drawGroup}
          separator={Gap}
          header={() =>
            totals && (
              <RepayRecordHeader
                totals={totals}
                isOnlineOnly={isOn(params.onlineRepayFlag) ? isOnlineOnly : undefined}
                onChangeOnlineOnly={() => {
                  // React applies both updates in one render, so the new list starts out with a
                  // `load` that already knows the new choice.
                  setIsOnlineOnly((before) => !before);
                  reload();
                }}
              />
            )
          }
        />
      </View>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  gap: bs.setHeight(24),
});
