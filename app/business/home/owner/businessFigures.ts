import type { AmountGridItem } from '@/common/component/business/figureCards/AmountGridView';
import type { HomeFigures } from '@/core/api/statisticsApi';
import { STALL_TYPE } from '@/core/constants';
import { STALL_SALE_TYPE } from '@/core/enums';
import { num, type Operand } from '@/core/num';
import { isSaleManageBatch } from '@/core/saleType';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { HomeBusinessType } from '../HomeBusinessType';
import type { SaleCount } from '../parts/SaleCountStrip';

// What the owner's home page shows of today. Beside the figures it depends on the stall and its configuration.

export interface BusinessItem extends AmountGridItem {
  type: HomeBusinessType;
}

const text = (amount: Operand): string => String(amount || 0);

/** Editions that know no profit. */
const plainEditions: readonly number[] = [STALL_TYPE.BianJieBan, STALL_TYPE.JiChuBan];

function profitItems({ totalEarningsAmount, retainedProfits }: HomeFigures): BusinessItem[] {
  const user = UserInfoManager.getInstance();
  if (plainEditions.includes(user.getStallType())) return [];
  const agency = {
    desc: '代卖收益',
    value: text(totalEarningsAmount),
    type: HomeBusinessType.agency_earnings,
  };
  const proprietary = {
    desc: '自营利润',
    value: text(retainedProfits),
    type: HomeBusinessType.proprietary_earnings,
  };
  const ofBatches = configManager.getOldBatchProfit() ? [proprietary] : [];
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

/** Amounts stay as the backend has sent them. */
export const createHomeBusinessDataWithData = (home: HomeFigures): BusinessItem[] => [
  {
    desc: '总营收',
    value: home.todaySaleAmount,
    subDesc: `(${home.todaySaleCount || 0}单)`,
    type: HomeBusinessType.total_revenue,
  },
  {
    desc: '总支出',
    value: text(home.expendAmount),
    type: HomeBusinessType.total_spend,
    titleStyle: { color: '#EF0E0E' },
  },
  { desc: '其他收入', value: text(home.otherIncomeAmount), type: HomeBusinessType.other_income },
  {
    desc: '买家赊欠',
    value: home.todayCreditAmount,
    subDesc: `(${home.todayCreditBuyers || 0}人)`,
    type: HomeBusinessType.buyer_credit,
    titleStyle: { color: '#FFA700' },
  },
  {
    desc: '历史还款',
    value: home.historyRepayAmount,
    subDesc: `(${home.historyRepayBuyers || 0}人)`,
    type: HomeBusinessType.history_repayment,
  },
  {
    desc: '总收款',
    value: text(home.todayReceiptAmount),
    type: HomeBusinessType.total_receipt,
    rule: { msg: '对账小公式：总收款=总营收-总支出+其他收入-买家赊欠+历史还款' },
  },
  ...profitItems(home),
];

export interface SaleCountItem extends SaleCount {
  type: HomeBusinessType;
}

export const createSaleCountDataListWithData = (home: HomeFigures): SaleCountItem[] => [
  { desc: '销售数量', value: num.thousands(home.totalSaleNumber || 0), type: HomeBusinessType.sales_amount },
  { desc: '销售重量', value: num.thousands(home.totalSaleWeight || 0), type: HomeBusinessType.sales_weight },
  ...(isSaleManageBatch()
    ? [
        {
          desc: '已售批次',
          value: num.thousands(home.soldBatches || 0),
          unit: '车',
          type: HomeBusinessType.sold_batches,
        },
      ]
    : []),
  {
    desc: '已售货品',
    value: num.thousands(home.soldBatchItemCount || 0),
    unit: '种',
    type: HomeBusinessType.sold_goods,
  },
];
