/*
 * Answers what the hosted pages ask of the app, keyed by message name. `SaleCountWeb` looks up the
 * name and calls the answer with the page's data and its own host, through which an answer
 * navigates or switches the shown page. The data is untyped, so it passes through `membersOf` and
 * `textOf` or is compared directly. Answers to a booking note the change of the books before they
 * do anything else.
 */
import { shareBatchSales, shareBatchStatements } from '@/common/service/WeChatShare';
import { executeOnce } from '@/core/executeOnce';
import { noteBooksChange } from '@/core/http/booksRevision';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { BatchSaleStatusType } from '../BatchSaleStatusType';
import { membersOf, textOf } from '../H5BridgeMessage';
import {
  batchGoodsSaleDetailWebPath,
  settlementCostRuleWebPath,
  settlementWebPath,
  settleSaleDetailWebPath,
} from './pagePaths';

/** The screen that a message came to. */
export interface SaleCountHost {
  navigation: CallerProps['navigation'];
  /** Shows the sold-out batch again. */
  cancelSettlement: () => void;
}

type Answer = (data: unknown, host: SaleCountHost) => void;

const tool = ({ navigation }: SaleCountHost) => navigatorTool.setProps({ navigation });

/**
 * Wrapped once for the module, so all open screens share the same guard.
 */
const openGoodsDetail = executeOnce((data: unknown, host: SaleCountHost) => {
  const sn = textOf(membersOf(data).sn);
  tool(host).push('SaleCountWeb', { title: '批次货品明细', url: batchGoodsSaleDetailWebPath, sn });
});

/** What the pages of batches, settlements and shifts may ask for, besides the common messages. */
export const saleCountMessages: Readonly<Record<string, Answer>> = {
  orderNo: (data, host) =>
    tool(host).push('OrderDetail', {
      p: textOf(membersOf(data).orderNo),
      tag: 'classesSaleCount',
      hideAll: true,
    }),
  orderDetail: (data, host) =>
    tool(host).push('OrderDetail', { p: textOf(membersOf(data).orderNo), tag: 'SaleCountWeb' }),
  'app-batch-sale-detail': openGoodsDetail,
  // The type stands after the page's members, so they can't replace it.
  repayDetail: (data, host) =>
    tool(host).push('RepayDetail', { ...membersOf(data), type: 'incomeAndExpand' }),
  wxShare(data) {
    const { status, miniProgram_path, title, content, params } = membersOf(data);
    // The page may send the status as a number or as text; `Number` makes both match. Anything but
    // a settlement is shared as batch sales.
    const share = Number(status) === BatchSaleStatusType.settlement ? shareBatchStatements : shareBatchSales;
    return share({
      miniProgram_path: textOf(miniProgram_path),
      title: textOf(title),
      content: textOf(content),
      params: textOf(params),
    });
  },
  refresh(data, host) {
    noteBooksChange();
    // Other refresh messages only mark the books as changed; this one also turns the sheet back
    // into the sold-out batch.
    if (data === 'cancelSettlement') host.cancelSettlement();
  },
  addFee: (data, host) => tool(host).push('AddFee', { ...membersOf(data), routeName: 'SaleCountWeb' }),
  // Here the page's members come last, so a title or path that it sends wins over these defaults.
  goSettlement: (data, host) =>
    tool(host).push('SaleCountWeb', { title: '结算', url: settlementWebPath, ...membersOf(data) }),
  goSettlementCostRule: (data, host) =>
    tool(host).push('SaleCountWeb', {
      title: '成本费用结算规则',
      url: settlementCostRuleWebPath,
      ...membersOf(data),
    }),
  backToSettlement(_data, host) {
    noteBooksChange();
    navigatorTool.close(host);
  },
  goSettlementDetail(_data, host) {
    noteBooksChange();
    // The mark has to be left before this screen closes. `SaleCountWeb` receives the sheet's path
    // in `refreshMarked` and takes it as the news that the batch was settled.
    tool(host).setPageNeedRefreshWithRouteName('SaleCountWeb', settleSaleDetailWebPath);
    navigatorTool.close(host);
  },
};
