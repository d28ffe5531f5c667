/*
 * Compares whole receipts of the simple kinds with the paper or the data expected of them. The
 * same three jobs are printed on an SPRT printer and a hand POS, drawn as text, and laid out for a
 * net printer, so differences between the three outputs show side by side. The helper print covers
 * the phone's printers and lay the cloud path; both start from createPrinterData. The fixtures are
 * shared and must not be changed by a test.
 */
import type { SimpleRepayPrintData, SimpleSalePrintData } from '@/core/api/printRecords';
import { phonePrinters } from '@/platform/printers';
import { PaperPhonePrinter } from '@/platform/printers/paper/PaperPhonePrinter';
import { MachineType } from '@/printing/MachineType';
import { PrinterType } from '@/printing/PrinterType';
import type { PrintJob } from '@/printing/PrintJob';
import { drawPaper } from '@/testing/drawPaper';
import { at, setUpIssuer } from '@/testing/receipts';
import { createCloudPrintJobs } from '../createCloudPrintJobs';
import { createPrinterData } from '../createPrinterData';
import { printOnPhone } from './printOnPhone';

const stallName = '青禾蔬菜商行';
/**
 * One line for each way to write a quantity: count with weight gives "3(25.5)", weight alone "50",
 * and goods of kind 3 that do have a count "2(25.5)". The amounts 60, 60 and 51 add up to the
 * sale's 171.
 */
const goods = [
  {
    attrName: '上海青',
    goodsKindType: 1,
    saleNumber: 3,
    saleWeight: 25.5,
    unitPrice: 20,
    originOrderSaleAmount: 60,
  },
  { attrName: '土豆', goodsKindType: 3, saleWeight: '50', unitPrice: 1.2, originOrderSaleAmount: 60 },
  {
    attrName: '带秤散装',
    goodsKindType: 3,
    saleNumber: 2,
    saleWeight: 25.5,
    unitPrice: 2,
    originOrderSaleAmount: 51,
  },
];

/**
 * There is no buyerName here, so the tests see what stands in for it: a general name on the
 * phone's paper, an empty text on the net printer.
 */
const sale: SimpleSalePrintData = {
  orderNo: 'A1',
  todayNo: 7,
  productVOList: goods,
  orderSaleAmount: 171,
  orderTradeFee: 1.5,
  orderDiscountAmount: 1.5,
  creditAmount: 50,
  cashierName: '陈立',
  createTime: at(4, 12),
};

/**
 * The sums fit together: of 150 owed, 30 and 70 are repaid, which makes 100 and leaves 50. The
 * first order is a historical one without number or goods. The second has a quantity of 12
 * characters, "1200(12000.5)" without its last bracket, to put the columns under strain.
 */
const repayment: SimpleRepayPrintData = {
  buyerName: '王小明',
  repayTime: at(5, 1),
  cashierName: '陈立',
  totalCreditAmount: 150,
  repayOrderCount: 2,
  currentRepayAmount: 100,
  buyerCreditAmount: 50,
  orderList: [
    { orderType: 5, createTime: at(4, 0), creditAmount: 30, repayAmount: 30 },
    {
      todayNo: 7,
      createTime: at(4, 12),
      creditAmount: 120,
      repayAmount: 70,
      productVOList: [goods[0], { ...goods[0], saleNumber: 1200, saleWeight: 12000.5 }],
    },
  ],
};

/** A row stays open until it's fed. */
class HandPosPaper extends PaperPhonePrinter {
  /**
   * True from the end of a text until the next feed.
   */
  private isRowOpen = false;

  /**
   * The flag is down while the base class prints, so a feed it makes through gotoNextLine during
   * the call counts in full. Only afterwards is the row marked as open.
   */
  override printText1(...text: Parameters<PaperPhonePrinter['printText1']>): void {
    this.isRowOpen = false;
    super.printText1(...text);
    this.isRowOpen = true;
  }

  /**
   * The first feed after a text only ends its row: one feed passes on 0 rows, two pass on 1, which
   * is the empty row. With no open row every feed counts.
   */
  override gotoNextLine(rows: number): void {
    super.gotoNextLine(this.isRowOpen ? rows - 1 : rows);
    this.isRowOpen = false;
  }
}

/** The paper as a reader sees it, with an empty row above and below. */
function print(job: PrintJob, machineType: MachineType.handPos | MachineType.sprt): string {
  // Collects what the paper hands over, drawn as text. It is read only after cutPager, when the
  // receipt is complete.
  const pieces: string[] = [];
  const Paper = machineType === MachineType.sprt ? PaperPhonePrinter : HandPosPaper;
  const printer = new Paper((piece) => pieces.push(drawPaper(piece)));
  // The lookup is replaced, so printOnPhone gets this paper whichever name it asks for.
  jest.spyOn(phonePrinters, 'get').mockReturnValue(printer);
  printOnPhone(createPrinterData(job), machineType);
  printer.cutPager();
  return `\n${pieces.join()}\n`;
}

// The clock stands at the repayment's own time, which makes the closing date, taken from the
// present moment, predictable.
beforeEach(() => {
  setUpIssuer();
  jest.useFakeTimers({ now: at(5, 1) });
});
afterEach(() => jest.useRealTimers());

/**
 * The record also holds a creditAmount of 50, yet a paid sale shows no open amount: the kind
 * decides, not the number.
 */
const paid: PrintJob = { printerType: PrinterType.cash, data: { ...sale, stallName } };
const onCredit: PrintJob = {
  printerType: PrinterType.credit,
  data: { ...sale, stallName, buyerName: '王小明' },
};
const repaid: PrintJob = { printerType: PrinterType.repayment, data: { ...repayment, stallName } };

test('a sale on an SPRT printer', () => {
  expect(print(paid, MachineType.sprt)).toBe(`
S |已结清                                      0007
S |                  青禾蔬菜商行
S |买家:贵宾客户
s |------------------------------------------------
s |品名               销量         单价    小计
s |上海青           3(25.5)          20     60
s |土豆                50           1.2     60
s |带秤散装         2(25.5)           2     51
s |------------------------------------------------
  |
S |附加费:1.5
S |总计:171
S |优惠:1.5
  |
S |收银员:陈立
S |收银时间:2024-05-10 04:12:00
  |
s |             Varno让农批生意更简单
  |
s |                      100
  |
  |
  |
`);
});

test('a sale on credit on an SPRT printer', () => {
  // The drawing begins with a line break, so rows[0] is empty and rows[1] is the first printed
  // row. Only the title, the buyer and the part from the total down are compared; the goods are
  // those of the paid sale.
  const rows = print(onCredit, MachineType.sprt).split('\n');
  expect([rows[1], rows[3], ...rows.slice(12, 18)]).toEqual([
    'S |赊账                                        0007',
    'S |买家:王小明',
    'S |总计:171',
    'S |下欠:50',
    'S |优惠:1.5',
    '  |',
    'S |收银员:陈立',
    'S |赊账时间:2024-05-10 04:12:00',
  ]);
});

// The historical order has just its heading, since without goods there is no table. The wide
// quantity still fits its column here, unlike on the net printer.
test('a repayment on an SPRT printer', () => {
  expect(print(repaid, MachineType.sprt)).toBe(`
S |还款
S |                  青禾蔬菜商行
S |买家:王小明
S |下欠总金额:50              截止:2024-05-10 05:01
s |------------------------------------------------
S |历史赊欠   2024-05-10  赊欠:30  还:30
  |
S |票号:0007  2024-05-10  赊欠:120  还:70
s |品名               销量         单价    小计
s |上海青           3(25.5)          20     60
s |上海青        1200(12000.5)       20     60
s |------------------------------------------------
  |
S |还款票数:2
S |还款:100
  |
S |收银员:陈立
S |还款时间:2024-05-10 05:01:00
  |
s |             Varno让农批生意更简单
  |
s |                      100
  |
  |
  |
`);
});

// In the margin "l" marks the large stall name, "S" bold small letters and "s" plain ones. The
// goods have three columns, without the amount of each line.
test('a sale on credit on a hand POS', () => {
  expect(print(onCredit, MachineType.handPos)).toBe(`
s |赊账                                   票号:0007
l |      青禾蔬菜商行
  |
S |买家:王小明
  |
s |品名                        销量            单价
s |------------------------------------------------
s |上海青                    3(25.5)             20
s |土豆                         50              1.2
s |带秤散装                  2(25.5)              2
s |------------------------------------------------
S |附加费:1.5
S |总计:171
S |下欠:50
S |优惠:1.5
  |
s |收银员:陈立
s |收银时间:2024-05-10 04:12:00
  |
s |             Varno让农批生意更简单
s |                      100
  |
  |
  |
`);
});

// No discount is given, so its row is absent, and the two orders appear only as the count of 2.
test('a repayment on a hand POS', () => {
  expect(print(repaid, MachineType.handPos)).toBe(`
s |还款
l |      青禾蔬菜商行
  |
S |买家:王小明
s |还款时间:2024-05-10 05:01:00
  |
S |还款票数:2
S |总计金额:150
S |本次还款:100
S |下欠:50
  |
s |             Varno让农批生意更简单
s |                      100
  |
  |
  |
`);
});

/** As it travels to the cloud service. */
const lay = (job: PrintJob) => {
  // Takes the first job only, which is enough as these kinds are one receipt each. The trip
  // through JSON drops undefined fields, as sending does. A job without a template would come out
  // as false and fail the comparison.
  const [receipt] = createCloudPrintJobs(createPrinterData(job));
  return JSON.parse(JSON.stringify('template' in receipt && receipt.template));
};

// The whole template is compared, so a field that is added or lost fails the test. For the sale on
// credit only the fields that differ are checked.
test('a sale on a net printer', () => {
  expect(lay(paid)).toEqual({
    tmpcode: 'app_sale_order',
    orderTitle: '已结清',
    memoNo: '0007',
    stallName,
    buyerName: '',
    orderItemList: [
      { goodsAttrName: '上海青', saleDesc: '3(25.5)', unitPrice: 20, originOrderSaleAmount: 60 },
      { goodsAttrName: '土豆', saleDesc: '50', unitPrice: 1.2, originOrderSaleAmount: 60 },
      { goodsAttrName: '带秤散装', saleDesc: '2(25.5)', unitPrice: 2, originOrderSaleAmount: 51 },
    ],
    orderSaleAmount: 171,
    remark: '',
    cashierName: '陈立',
    timeDesc: '收银时间',
    time: '2024-05-10 04:12:00',
    orderDiscountAmount: 1.5,
    tradeFee: 1.5,
  });
  expect(lay(onCredit)).toMatchObject({ orderTitle: '赊账', creditAmount: 50, timeDesc: '赊账时间' });
});

// Here the goods are one text with padded columns. "1200(12000.5)" is too wide for its column, so
// ".5)" continues on a row of its own below, and the empty last entry stands for the closing line
// break. The heading has a gap of 4 spaces where the SPRT paper has 2.
test('a repayment on a net printer', () => {
  expect(lay(repaid)).toEqual({
    tmpcode: 'app_repay_order',
    orderTitle: '还款',
    stallName,
    buyerName: '王小明',
    endDate: '2024-05-10 05:01',
    repayOrderCount: 2,
    currentRepayAmount: 100,
    tradeFee: '',
    cashierName: '陈立',
    repayTime: '2024-05-10 05:01:00',
    orderList: [
      { repayDetail: '历史赊欠     2024-05-10  赊欠:30  还:30' },
      {
        repayDetail: '票号:0007    2024-05-10  赊欠:120  还:70',
        title: '品名          销量        单价      小计',
        goodsDetail: [
          '上海青        3(25.5)     20        60',
          '上海青        1200(12000  20        60',
          '              .5)',
          '',
        ].join('\n'),
      },
    ],
    buyerCreditAmount: '50',
  });
});
