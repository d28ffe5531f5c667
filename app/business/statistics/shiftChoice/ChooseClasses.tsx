/*
 * Lists the shifts of a range of days, lets the user tick them and opens the merged figures of
 * those ticked; a shift that is still open is opened by itself instead. The range decides what
 * `useLoad` fetches, and the loaded days decide which ticks still count. The map in use is worked
 * out at each change from the stored ticks, the range and the list, and the check marks, the count
 * and the button all read that one map.
 */
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { DateRangeSelect } from '@/common/component/business/dateRange/DateRangeSelect';
import { BottomButton } from '@/common/component/button/VRNButton';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { BottomBar } from '@/common/component/page/BottomBar';
import { NotLoaded } from '@/common/component/page/NotLoaded';
import { PageContainer } from '@/common/component/page/PageContainer';
import { Item } from '@/common/component/rows/Item';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { executeOnce } from '@/core/executeOnce';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { timeFormat } from '@/core/timeFormat';
import { useLoad } from '@/core/useLoad';
import { useSteady } from '@/core/useSteady';
import {
  ChooseClassesDataHandle,
  type DaySection,
  type SelectMap,
  type ShiftRecord,
} from './ChooseClassesDataHandle';
import { ClassesDayHeader, ClassesDutyItem } from './ClassesDay';
import { fetchClassesDutyList } from './fetchClassesDutyList';

/**
 * Merges this page into the shared route table, which is what lets `ScreenProps<'ChooseClasses'>`
 * below name it.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    ChooseClasses: object;
  }
}

/**
 * These functions don't use `this`, so they can be taken out of the object. `tickShift` and
 * `tickDay` both toggle, and both change and return the map that they are given.
 */
const { check, operate, fetch } = ChooseClassesDataHandle;
const { checkBoxSelctedStatusWithSelectMapAndSectionClassesItem: tickShift } = operate;
const { allCheckBoxSelctedStatusWithSelectMapAndSectionClassesItemModel: tickDay } = operate;

/**
 * Today is one of the seven, so the default range begins six days back and ends with tomorrow's
 * midnight. The same number limits what can be picked by hand.
 */
const DAYS = 7;

interface Range {
  startTime: number;
  endTime: number;
}

/** Until somebody chooses another one. It moves on with the days while the page stays open. */
const lastDays = (): Range => ({
  startTime: timeFormat.NDayPrevZeroClock(DAYS - 1),
  endTime: timeFormat.getTomrrowZero(),
});

/** Chooses the shifts whose figures are to be added up, or one that is still open. */
export function ChooseClasses({ navigation }: ScreenProps<'ChooseClasses'>) {
  // Stays undefined until a range is picked. Storing the result of `lastDays()` here would freeze
  // the range at the day on which the page was opened.
  const [range, setRange] = useState<Range>();
  const { startTime, endTime } = range ?? lastDays();
  // The default range is worked out again inside the load, so a refresh after midnight asks for
  // the new days even if nothing has been rendered since. Only `range` is listed as a dependency:
  // `lastDays()` returns a new object at each call and would look like a change every time.
  const { data, refusal, load } = useLoad(() => {
    const asked = range ?? lastDays();
    return fetchClassesDutyList(asked.startTime, asked.endTime);
  }, [range]);

  // What was ticked belongs to one range, which begins with its latest day. Shifts that were handed over stay.
  const sections = data?.data;
  // Toggling a day in an empty map ticks all of its shifts. This relies on the backend sending the
  // latest day first, as the list isn't sorted here.
  const latestDay = useMemo(
    () => (sections?.length ? tickDay(new Map(), sections[0]) : new Map()),
    [sections],
  );
  // Undefined until the first press, and until then the ticks follow the latest day of each load.
  // The range is kept as the object itself and compared by identity, so picking a range drops the
  // old ticks even when its dates are the same.
  const [ticked, setTicked] = useState<{ range?: Range; selectMap: SelectMap }>();
  const selectMap: SelectMap = useMemo(() => {
    if (!ticked || ticked.range !== range) return latestDay;
    // While the page stays open the range moves on: a day that has left it takes its shifts along.
    const days = new Set(sections?.map(({ dayTime }) => dayTime));
    // Without a list the set is empty and nothing counts as ticked, but the stored ticks are left
    // alone and show again once their days are back.
    return new Map([...ticked.selectMap].filter(([dayTime]) => days.has(dayTime)));
  }, [ticked, range, latestDay, sections]);
  const take = (changed: SelectMap) => setTicked({ range, selectMap: changed });
  // In a copy: a map that was changed in place would look the same.
  const pressDay = useSteady((section: DaySection) => take(tickDay(new Map(selectMap), section)));
  // Starts from the map on display, not from the stored one, so the first press builds on the
  // preselected day and a day that was filtered out isn't stored again.
  const pressShift = useSteady((shift: ShiftRecord) => take(tickShift(new Map(selectMap), shift)));

  // Kept in state so that one guard lasts as long as the page; a guard made at each render would
  // know nothing of an earlier press. The rows of open shifts and the button at the bottom share
  // it.
  const [once] = useState(() => executeOnce((open: () => void) => open(), 1500));
  // Hands over this page's `navigation` right before each push, since `navigatorTool` is shared
  // between pages.
  const tool = () => navigatorTool.setProps({ navigation });
  // Counts shifts, not days. A day whose last shift was unticked stays in the map with nothing in
  // it, so `selectMap.size` could be 1 while there is nothing to add up.
  const count = fetch.mapLength(selectMap);

  // Missing `data` shows `NotLoaded`, while an empty list says that the range has no shifts. The
  // `key` of the date picker mounts it anew when the start changes, also when the default range
  // moves on at midnight, so it keeps no state from the earlier dates.
  return (
    <PageContainer title="选择班次" showBottomLine leftItem={{ layout: 'back' }}>
      <ScrollView
        style={styles.page}
        contentContainerStyle={styles.content}
        refreshControl={<PullRefresh refreshing={false} onRefresh={load} />}
      >
        {data && data.onDutyVos.length > 0 && (
          <View style={[styles.block, styles.first]}>
            <Text style={[styles.title, styles.onDuty]}>未交账</Text>
            {data.onDutyVos.map(({ employUid, personName }) => (
              <Item
                key={employUid}
                arrow
                titleFont={32}
                titleStyle={styles.name}
                style={styles.person}
                onClick={() =>
                  once(() => tool().push('EmployeeClassesDetail', { type: 'classesOnDutyEmploy', employUid }))
                }
              >
                {personName ?? ''}
              </Item>
            ))}
          </View>
        )}
        <View style={[styles.block, styles.heading]}>
          <Text style={styles.title}>已交账</Text>
          {/* No figure before there is an answer. */}
          {data && (
            <Text style={styles.count}>
              已选{count}/{data.classesCount}
            </Text>
          )}
          <DateRangeSelect
            key={startTime}
            eventName="ChooseClasses"
            startDate={startTime}
            endDate={endTime}
            limitMonth={1}
            maxLength={DAYS}
            style={styles.range}
            textStyle={styles.rangeText}
            onSelectDate={(start, end) => setRange({ startTime: start, endTime: end })}
          />
        </View>
        {!data && <NotLoaded refusal={refusal} load={load} />}
        {sections?.length === 0 && <Text style={styles.empty}>这段时间没有交账的班次</Text>}
        {sections?.map((section) => (
          <View key={section.dayTime}>
            <ClassesDayHeader
              section={section}
              isTicked={check.classesListSectionHeaderSelectedStatus(selectMap, section)}
              onPress={pressDay}
            />
            {section.data.map((shift) => (
              <ClassesDutyItem
                key={shift.handId}
                shift={shift}
                isTicked={check.classesListItemSelectedStatus(selectMap, shift)}
                onPress={pressShift}
              />
            ))}
          </View>
        ))}
      </ScrollView>
      <BottomBar>
        <BottomButton
          title="合并统计"
          viewStyle={styles.merge}
          disable={count === 0}
          disableTip="请选择需查询的班次"
          onPress={() => once(() => tool().push('ClassesCount', fetch.handleIdList(selectMap)))}
        />
      </BottomBar>
    </PageContainer>
  );
}

/**
 * In the heading the title and the count keep their width, and the date range takes what is left
 * of the row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  content: { flexGrow: 1, ...bs.setPaddingBottom(32) },
  block: {
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  // Right under the header's line.
  first: { borderTopWidth: 0 },
  title: { ...bs.setFont(32), flexShrink: 0, fontWeight: '700', color: color.text_main_color },
  onDuty: { ...bs.setPaddingHorizontal(32), lineHeight: bs.setHeight(88).height },
  person: { borderTopWidth: 1, borderTopColor: color.border_common },
  name: { fontWeight: '700' },
  heading: {
    ...bs.rowStartC,
    ...bs.setHeight(88),
    ...bs.setPaddingHorizontal(32),
    ...bs.setMarginTop(16),
  },
  count: { ...bs.setFont(26), flexShrink: 0, ...bs.setMarginLeft(16), color: color.text_subtitle },
  range: { flex: 1, justifyContent: 'flex-end', alignSelf: 'stretch' },
  rangeText: bs.setFont(26),
  empty: { ...bs.setFont(28), ...bs.setMarginTop(120), textAlign: 'center', color: color.text_placeholder },
  merge: { flex: 1 },
});
