/*
 * Turns the figures of the home page into the items that its card and its strip display. Two
 * builders, one for amounts and one for counts, take the same figures and give each item a label,
 * a value and a type. The type is what a tap is later decided by. Which items appear doesn't
 * depend on the figures but on the edition, the sale type and the configuration, read anew at each
 * call, so callers have to call again when those change.
 */
import type { AmountGridItem } from '@/common/component/business/figureCards/AmountGridView';
import type { HomeFigures } from '@/core/api/statisticsApi';
import { STALL_TYPE } from '@/core/constants';
import { STALL_SALE_TYPE } from '@/core/enums';
import { countNote, createFigureReader, readFigure, showFigure } from '@/core/figure';
import type { Operand } from '@/core/num';
import { isSaleManageBatch } from '@/core/saleType';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { HomeBusinessType } from '../HomeBusinessType';
import type { SaleCount } from '../parts/SaleCountStrip';

// What the owner's home page shows of today. Beside the figures it depends on the stall and its configuration.

export interface BusinessItem extends AmountGridItem {
  /**
   * Decides what a tap on the item opens, so it must fit the amount shown.
   */
  type: HomeBusinessType;
}

/** Undefined until they have come. */
type Figures = HomeFigures | undefined;

/** Editions that know no profit. */
const plainEditions: readonly number[] = [STALL_TYPE.BianJieBan, STALL_TYPE.JiChuBan];

function profitItems(home: Figures): BusinessItem[] {
  const read = createFigureReader(home);
  const user = UserInfoManager.getInstance();
  // Checked before the sale type, so these editions get no profit even with a sale type that would
  // otherwise show both.
  if (plainEditions.includes(user.getStallType())) return [];
  const agency = {
    desc: '代卖收益',
    value: read((figures) => figures.totalEarningsAmount),
    type: HomeBusinessType.agency_earnings,
  };
  const proprietary = {
    desc: '自营利润',
    value: read((figures) => figures.retainedProfits),
    type: HomeBusinessType.proprietary_earnings,
  };
  // Profit on the stall's own batches appears only with this setting. A stall with its own batches
  // and consigned ones shows just the agency earnings when it is off, and both, its own profit
  // first, when it is on. The cases for goods don't ask for it.
  const ofBatches = configManager.getOldBatchProfit() ? [proprietary] : [];
  // A sale type not listed here ends in the default and shows no profit item.
  switch (user.getStallSaleType()) {
    case STALL_SALE_TYPE.consignment_sale_batch:
      return [agency];
    case STALL_SALE_TYPE.self_support_goods:
      return [proprietary];
    case STALL_SALE_TYPE.consignment_sale_batch_And_self_support_goods:
      return [proprietary, agency];
    case STALL_SALE_TYPE.self_support_batch:
      return ofBatches;
    case STALL_SALE_TYPE.consignment_sale_batch_And_self_support_batch:
      return [...ofBatches, agency];
    default:
      return [];
  }
}

export function createHomeBusinessDataWithData(home: Figures): BusinessItem[] {
  const read = createFigureReader(home);
  // The order is the order on the page: six fixed amounts, then up to two profits. Each amount is
  // taken from the figures and none is calculated here, so the formula in the rule explains the
  // total without producing it. By that formula, sales of 1000, spending of 100, other income of
  // 50, credit of 200 and repayments of 80 make 830.
  return [
    {
      desc: '总营收',
      value: read((figures) => figures.todaySaleAmount),
      subDesc: countNote(
        read((figures) => figures.todaySaleCount),
        '单',
      ),
      type: HomeBusinessType.total_revenue,
    },
    {
      desc: '总支出',
      value: read((figures) => figures.expendAmount),
      type: HomeBusinessType.total_spend,
      titleStyle: { color: '#EF0E0E' },
    },
    {
      desc: '其他收入',
      value: read((figures) => figures.otherIncomeAmount),
      type: HomeBusinessType.other_income,
    },
    {
      desc: '买家赊欠',
      value: read((figures) => figures.todayCreditAmount),
      subDesc: countNote(
        read((figures) => figures.todayCreditBuyers),
        '人',
      ),
      type: HomeBusinessType.buyer_credit,
      titleStyle: { color: '#FFA700' },
    },
    {
      desc: '历史还款',
      value: read((figures) => figures.historyRepayAmount),
      subDesc: countNote(
        read((figures) => figures.historyRepayBuyers),
        '人',
      ),
      type: HomeBusinessType.history_repayment,
    },
    {
      desc: '总收款',
      value: read((figures) => figures.todayReceiptAmount),
      type: HomeBusinessType.total_receipt,
      rule: { msg: '对账小公式：总收款=总营收-总支出+其他收入-买家赊欠+历史还款' },
    },
    ...profitItems(home),
  ];
}

export interface SaleCountItem extends SaleCount {
  type: HomeBusinessType;
}

export function createSaleCountDataListWithData(home: Figures): SaleCountItem[] {
  // Counts are formatted for display, unlike the amounts above: '12345' becomes '12,345' here,
  // while an amount of '1200.50' stays as it came.
  const read = (figure: (figures: HomeFigures) => Operand) => showFigure(readFigure(home, figure));
  // Built in any case but put in the list only for stalls that sell by batch, so the strip has
  // three or four entries.
  const batches = {
    desc: '已售批次',
    value: read((figures) => figures.soldBatches),
    unit: '车',
    type: HomeBusinessType.sold_batches,
  };
  return [
    {
      desc: '销售数量',
      value: read((figures) => figures.totalSaleNumber),
      type: HomeBusinessType.sales_amount,
    },
    {
      desc: '销售重量',
      value: read((figures) => figures.totalSaleWeight),
      type: HomeBusinessType.sales_weight,
    },
    ...(isSaleManageBatch() ? [batches] : []),
    {
      desc: '已售货品',
      value: read((figures) => figures.soldBatchItemCount),
      unit: '种',
      type: HomeBusinessType.sold_goods,
    },
  ];
}
