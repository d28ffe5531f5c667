/*
 * Supplies the sections of a filter sheet: buttons for several values, buttons for one value or
 * none, and a range of delivery dates. None of them keeps the selection. Each draws what the
 * parent passes in and reports the complete new value through `onChange`, which the parent has to
 * store and pass back before the buttons change. `Section` gives all three the same title and row.
 */
import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { NormalButton } from '@/common/component/button/VRNButton';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { getBusinessToday } from '@/core/timeFormat';
import { configManager } from '@/login/config/configManager';
import { isPad } from '@/platform/flags';
import { DateRangeSelect } from '../dateRange/DateRangeSelect';

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.choices}>{children}</View>
    </View>
  );
}

interface ChoiceProps {
  title: string;
  isWide?: boolean;
  isChosen: boolean;
  onPress: () => void;
}

const Choice = ({ title, isWide, isChosen, onPress }: ChoiceProps) => (
  <NormalButton
    title={title}
    theme={isChosen ? 'greenChecked' : 'gray'}
    borderWidth={2}
    selected={isChosen}
    font={{ fontWeight: '400' }}
    selectedFont={{ fontWeight: '600' }}
    style={[styles.choice, isWide && styles.wideChoice]}
    onPress={onPress}
  />
);

interface ChoicesProps<Value> {
  title: string;
  /**
   * The titles serve as React keys, so they have to differ within one section.
   */
  choices: readonly (readonly [title: string, value: Value])[];
}

interface SeveralChoicesProps<Value> extends ChoicesProps<Value> {
  values?: readonly Value[];
  /** Gets the values in the order in which they were chosen. */
  onChange: (values: Value[]) => void;
}

/** Any number of choices. */
export function SeveralChoices<Value extends string | number>({
  title,
  choices,
  values = [],
  onChange,
}: SeveralChoicesProps<Value>) {
  // Builds a new array and leaves the parent's alone. From [3, 1] a tap on 2 gives [3, 1, 2], and
  // a tap on 3 then gives [1, 2].
  const press = (value: Value) =>
    onChange(values.includes(value) ? values.filter((other) => other !== value) : [...values, value]);
  return (
    <Section title={title}>
      {choices.map(([name, value]) => (
        <Choice key={name} title={name} isChosen={values.includes(value)} onPress={() => press(value)} />
      ))}
    </Section>
  );
}

interface YesOrNoProps extends ChoicesProps<boolean> {
  /**
   * `false` is a choice of its own; null and undefined both leave every button unchosen.
   */
  value?: boolean | null;
  /** The two take the whole line. */
  isWide?: boolean;
  /**
   * Tapping the chosen button again gives null, so the condition can be taken back.
   */
  onChange: (value: boolean | null) => void;
}

/** One choice or none. */
export function YesOrNo({ title, choices, value: chosen, isWide, onChange }: YesOrNoProps) {
  return (
    <Section title={title}>
      {choices.map(([name, value]) => (
        <Choice
          key={name}
          title={name}
          isWide={isWide}
          isChosen={value === chosen}
          onPress={() => onChange(value === chosen ? null : value)}
        />
      ))}
    </Section>
  );
}

/** When the goods are to be with the buyer: the first moment, and the first one after it. 0 for any time. */
export interface DeliveryCondition {
  deliveryTimeStartTime?: number;
  deliveryTimeEndTime?: number;
}

interface DeliveryDatesProps {
  condition: DeliveryCondition;
  eventName: string;
  onChange: (change: DeliveryCondition) => void;
}

/** Goods are ordered for days up to the end of the next month, where the stall asks for a day at all. */
export function DeliveryDates({ condition, eventName, onChange }: DeliveryDatesProps) {
  // Absent times count as 0, any time. `start` alone decides whether the field looks chosen.
  const { deliveryTimeStartTime: start = 0, deliveryTimeEndTime: end = 0 } = condition;
  // Nothing is drawn and `onChange` isn't called then, so a condition already set stays with the
  // parent. Below, `maxDate` is a function and counts from the business day: from 31 January,
  // dayjs clamps the added month to the end of February, and `endOf` gives the last moment of that
  // month. `offeredDays` takes the earlier limit where it gets both `maxDate` and `maxMonth`.
  if (!configManager.getOrderDeliveryTime()) return null;
  return (
    <Section title="送达日期">
      <DateRangeSelect
        startDate={start}
        endDate={end}
        eventName={eventName}
        maxDate={() => dayjs(getBusinessToday()).add(1, 'month').endOf('month').valueOf()}
        maxMonth={1}
        cleanTime
        placeholder="选择送达日期"
        icon={img.iconRightArrowGray}
        hideIcon={start > 0}
        style={styles.dates}
        textStyle={[styles.dateText, start > 0 && styles.chosenDates]}
        onSelectDate={(deliveryTimeStartTime, deliveryTimeEndTime) =>
          onChange({ deliveryTimeStartTime, deliveryTimeEndTime })
        }
      />
    </Section>
  );
}

export const filterStyles = StyleSheet.create({ sheet: bs.setPaddingHorizontal(32) });

/** On a pad the buttons at the foot of the sheet would be out of sight otherwise. */
const heights = isPad
  ? { choice: 64, aboveTitle: 12, belowTitle: 12 }
  : { choice: 80, aboveTitle: 16, belowTitle: 20 };

/**
 * With the sheet's padding of 32 on both sides, two wide choices of 331 and a gap of 24 fill 750
 * design units; three plain ones of 212 with two gaps take 748.
 */
const styles = StyleSheet.create({
  title: {
    ...bs.setFont(28),
    ...bs.setPaddingTop(heights.aboveTitle),
    ...bs.setPaddingBottom(heights.belowTitle),
    fontWeight: '600',
    color: color.text_normal_black,
  },
  choices: { flexDirection: 'row', flexWrap: 'wrap', ...bs.setMarginBottom(8), gap: bs.setWidth(24).width },
  choice: { ...bs.setWidth(212), ...bs.setHeight(heights.choice), ...bs.setBorderRadius(8) },
  wideChoice: bs.setWidth(331),
  dates: {
    ...bs.setHeight(heights.choice),
    ...bs.setPaddingHorizontal(24),
    ...bs.setBorderRadius(8),
    flex: 1,
    backgroundColor: '#F5F5F5',
  },
  dateText: { flex: 1, fontWeight: '400', color: color.text_placeholder },
  chosenDates: { fontWeight: '500', color: color.text_main_color },
});
