/*
 * Draws the sheet on which the user narrows the orders by delivery date, status, type and remark.
 * The controls write into a local draft that reaches the caller when the footer confirms it; a
 * reset skips the draft and hands over an empty condition. One configuration switch shortens the
 * sheet: 退货 is then missing from the statuses and the choice of types isn't drawn.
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
import { configManager } from '@/login/config/configManager';
import type { OrderCondition, OrderStatus } from './conditions';

export interface OrderFilterProps {
  condition?: OrderCondition;
  onChange: (condition: OrderCondition) => void;
}

/**
 * The choices appear in this order, and the codes beside the titles are what orderStatusList
 * holds.
 */
const statuses: readonly (readonly [title: string, status: OrderStatus])[] = [
  ['已结清', 'PAYMENT'],
  ['赊欠', 'CREDIT'],
  ['退款', 'REFUND'],
  ['作废', 'CANCEL'],
  ['退货', 'RETURN'],
];

/** Chooses among orders. Nothing changes before the user confirms. */
export function OrderFilter({ condition: current = {}, onChange }: OrderFilterProps) {
  // Begins with the condition in force, so reopening the sheet shows what was confirmed before.
  const [condition, setCondition] = useState(current);
  // A change carries just its own field; spreading it over the draft keeps the others.
  const changeCondition = (change: OrderCondition) => setCondition((before) => ({ ...before, ...change }));
  const isMini = configManager.getIsShouJiJiJianBan();
  return (
    <View style={filterStyles.sheet}>
      <DeliveryDates condition={condition} eventName="deliveryDate" onChange={changeCondition} />
      <SeveralChoices
        title="状态"
        choices={isMini ? statuses.filter(([, status]) => status !== 'RETURN') : statuses}
        values={condition.orderStatusList}
        onChange={(orderStatusList) => changeCondition({ orderStatusList })}
      />
      {!isMini && (
        <SeveralChoices
          title="类型"
          choices={[
            ['订单', 'ORDER'],
            ['白条', 'BT_ORDER'],
          ]}
          values={condition.orderTypeList}
          onChange={(orderTypeList) => changeCondition({ orderTypeList })}
        />
      )}
      <YesOrNo
        title="备注"
        choices={[
          ['有备注', true],
          ['无备注', false],
        ]}
        value={condition.showRemark}
        onChange={(showRemark) => changeCondition({ showRemark })}
      />
      <FilterFooter onReset={() => onChange({})} onConfirm={() => onChange(condition)} />
    </View>
  );
}
