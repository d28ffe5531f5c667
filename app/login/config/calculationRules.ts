import { type InputItemConfig, isSameKey, type Key, type RoleGroup } from './roleGroup';

/** A sale rule as the cashier and the goods editor offer it. */
export interface RuleEntry {
  id: Key;
  desc: string;
  /** A `GOODS_SALE_TYPE` value. */
  goodsSaleType?: string;
}

const byOrder = (a: { order?: number }, b: { order?: number }): number =>
  Number(a.order ?? 0) - Number(b.order ?? 0);

/** The rules offered for goods of a pack kind, in the stall's order. */
export function getRules(roleGroup: RoleGroup, packKind: Key): RuleEntry[] {
  const group = roleGroup.calcuStallConfigGroupLst?.find(({ key }) => isSameKey(key, packKind));
  return (group?.rules ?? []).sort(byOrder).flatMap(({ id, showFlag }) => {
    const desc = group?.ruleMap?.[id];
    return showFlag === true && desc ? [{ id, desc, goodsSaleType: group?.goodsSaleTypeMap?.[id] }] : [];
  });
}

/** The cells of a cart line under a rule, or under the pack kind's first rule when none is given. */
export function getRuleItems(roleGroup: RoleGroup, packKind: Key, ruleId?: Key | null): InputItemConfig[] {
  const rules = getRules(roleGroup, packKind);
  if (rules.length === 0) return [];
  const rule = ruleId || rules[0].id;
  return (
    roleGroup.orderInterfaceConfigVoList?.find(({ ruleKey }) => isSameKey(ruleKey, rule))?.itemKeyLst ?? []
  );
}

/**
 * The fields of goods of a pack kind, in the stall's order and for the caller to change. `iceItem` is the stall's own
 * deduction from the weight: it joins the held fields once, so that the unit lists show it too.
 */
export function getGoodsItems(
  roleGroup: RoleGroup,
  packKind: Key,
  iceItem: InputItemConfig | undefined,
): InputItemConfig[] {
  const group = roleGroup.batchItemConfigVoLst?.find(({ ruleGroupKey }) => isSameKey(ruleGroupKey, packKind));
  if (!group) return [];
  group.itemKeyLst ??= [];
  const items = group.itemKeyLst;
  if (iceItem && !items.some(({ key }) => key === iceItem.key)) items.push(iceItem);
  items.sort(byOrder);
  return JSON.parse(JSON.stringify(items)) as InputItemConfig[];
}
