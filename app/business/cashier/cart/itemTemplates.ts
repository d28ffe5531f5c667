import { configManager } from '@/login/config/configManager';
import type { InputItemConfig } from '@/login/config/roleGroup';

/** A cell as the stall has set it up. */
export interface ItemTemplate extends InputItemConfig {
  /** A default. */
  value?: unknown;
  /** Which unit the cell shows. */
  unitRule?: number | string | null;
}

const orderOf = ({ order }: ItemTemplate): number => Number(order ?? 0);

/** The stall weighs gross before tare. */
function putGrossFirst(templates: readonly ItemTemplate[]): void {
  const tare = templates.find(({ key }) => key === 'tareWeight');
  const gross = templates.find(({ key }) => key === 'grossWeight');
  if (tare && gross && orderOf(tare) < orderOf(gross)) [tare.order, gross.order] = [gross.order, tare.order];
}

/**
 * The cells of a sale rule in the stall's order, for the caller to change. Lines of a rule that the stall has dropped
 * since get those of the first one: without cells they would lose what was entered, and cost nothing.
 */
export function getItemTemplates(packKind: unknown, ruleId: unknown): ItemTemplate[] {
  const own = configManager.getPackItemKeyLst(Number(packKind), asKey(ruleId));
  const held = own.length > 0 ? own : configManager.getPackItemKeyLst(Number(packKind));
  const templates = held.map((template): ItemTemplate => ({ ...template }));
  if (configManager.getEnableGrossFirst()) putGrossFirst(templates);
  return templates.sort((a, b) => orderOf(a) - orderOf(b));
}

const asKey = (id: unknown): string | number | undefined =>
  typeof id === 'string' || typeof id === 'number' ? id : undefined;

const basketKeys = ['basketType', 'basketUnitPrice', 'basketCount'];

export const withoutBasket = (templates: readonly ItemTemplate[]): ItemTemplate[] =>
  templates.filter(({ key }) => !basketKeys.includes(key));

/** 均重 stands before the net weight that follows from it. */
export function withAverageWeight(templates: readonly ItemTemplate[]): ItemTemplate[] {
  return templates.flatMap((template) =>
    template.key === 'saleWeight'
      ? [{ ...template, key: 'realPackWeight', desc: '均重' }, template]
      : [template],
  );
}
