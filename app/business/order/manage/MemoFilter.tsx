/*
 * Draws the sheet on which the user narrows the memo orders by delivery date, type, completeness
 * and, where the configuration has packing, packing status. The controls merge what they choose
 * into a local draft, one field at a time. The caller hears of it through onChange from the footer
 * alone: confirming hands over the draft, resetting hands over an empty condition at once.
 */
import { useState } from 'react';
import { View } from 'react-native';
import {
  DeliveryDates,
  filterStyles,
  SeveralChoices,
  YesOrNo,
} from '@/common/component/business/filter/FilterParts';
import { FilterFooter } from '@/common/component/popup/FilterFooter';
import { ORDER_TYPE } from '@/core/constants';
import { configManager } from '@/login/config/configManager';
import type { MemoCondition } from './conditions';

export interface MemoFilterProps {
  condition?: MemoCondition;
  onChange: (condition: MemoCondition) => void;
}

/** Chooses among memo orders. Nothing changes before the user confirms. */
export function MemoFilter({ condition: current = {}, onChange }: MemoFilterProps) {
  // The prop is just the starting value of this draft. A condition that changes while the sheet is
  // mounted doesn't reach it.
  const [condition, setCondition] = useState(current);
  // Builds on the latest draft, not on the one of this render, so two changes made before a redraw
  // both stay.
  const changeCondition = (change: MemoCondition) => setCondition((before) => ({ ...before, ...change }));
  return (
    <View style={filterStyles.sheet}>
      <DeliveryDates condition={condition} eventName="memoDeliveryDate" onChange={changeCondition} />
      <SeveralChoices
        title="类型"
        choices={[
          ['码单', ORDER_TYPE.memo],
          ['小店订单', ORDER_TYPE.booking],
        ]}
        values={condition.orderTypeList}
        onChange={(orderTypeList) => changeCondition({ orderTypeList })}
      />
      <YesOrNo
        title="是否完善"
        choices={[
          ['完善', true],
          ['不完善', false],
        ]}
        value={condition.completeStatus}
        onChange={(completeStatus) => changeCondition({ completeStatus })}
      />
      {configManager.getMemoPack() && (
        <YesOrNo
          title="配货"
          choices={[
            ['已配货', true],
            ['未配货', false],
          ]}
          value={condition.packStatus}
          onChange={(packStatus) => changeCondition({ packStatus })}
        />
      )}
      <FilterFooter onReset={() => onChange({})} onConfirm={() => onChange(condition)} />
    </View>
  );
}
