/** What is known of a route without its screen, so that lower modules can read it. */
export interface RouteData {
  /** Name of the page in usage analytics and in title queries; several routes may share one. */
  analyticTitle: string;
  /**
   * The stacks that hold the route, at least one of the two names below. The array is shared by
   * all routes made with the same helper, hence readonly.
   */
  stacks: readonly StackName[];
  /** The edge swipe that goes back; absent means the platform's own habit. */
  backSwipe?: boolean;
}

export type StackName = 'main' | 'mini';

/**
 * What an entry may set besides its title. A new optional field of `RouteData` has to be named
 * here too before the table can use it.
 */
type Options = Pick<RouteData, 'backSwipe'>;

/**
 * Works in two steps: the first call fixes the stacks, the second makes one entry. `both('设置页面')`
 * gives `{ analyticTitle: '设置页面', stacks: ['main', 'mini'] }`. Spreading absent options adds no
 * key, so `backSwipe` stays absent, which means something else than `false`. `main('购物车', {
 * backSwipe: false })` adds it.
 */
const on =
  (...stacks: StackName[]) =>
  (analyticTitle: string, options?: Options): RouteData => ({ analyticTitle, stacks, ...options });

const main = on('main');
const both = on('main', 'mini');
const miniOnly = on('mini');

/**
 * The keys are the source of `RouteName`. `satisfies` checks each entry but keeps the keys as
 * literals; with a plain `Record<string, RouteData>` annotation any string would pass as a route.
 * A key added here must also get a screen in `screens.ts`, or that table no longer compiles.
 * Titles are no keys: `CreditList` and `TotalCreditList` share one, as do `PublicWeb` and
 * `FinanceWeb`, so a title can't be traced back to a single route.
 */
export const routes = {
  // Home, management and settings
  Tabbar: main('底部导航页面'),
  EmployeeManage: main('人员管理页面'),
  ModifyEmployeeFormPage: main('新增员工页面'),
  EmployeeDetail: main('员工详情页面'),
  About: both('关于我们页面'),
  Setting: both('设置页面'),
  StallSetting: both('功能设置'),
  NoticeConfig: main('新消息通知'),
  CancelAccount: main('注销账号'),
  // Order entry
  CashHome: main('收银主页'),
  SelectCashGood: main('选择货品'),
  ShopCar: main('购物车', { backSwipe: false }),
  AudioOrder: main('语音开单', { backSwipe: false }),
  CashGoodsAdd: main('收银新增货品'),
  CashGoodsUpdate: main('收银编辑货品'),
  // Checkout
  Gathering: both('收银台页面'),
  ReturnBasket: main('收筐'),
  // Printing and peripherals
  PeripheralDeviceSetting: main('连接打印机/蓝牙秤'),
  MemoPrintSetting: main('码单打印设置'),
  DesktopPrintSetting: main('桌面打印设置'),
  // Messaging, web pages and sharing
  DayPrice: main('每日菜价', { backSwipe: false }),
  Message: main('消息中心'),
  PublicWeb: both('H5'),
  FinanceWeb: main('H5'),
  SaleCountWeb: main('统计H5'),
  MyShop: main('我的小店'),
  // Order management
  BatchOrderList: main('班次列表页面'),
  OrderManage: both('订单管理页面'),
  OrderDetail: both('订单详情页面'),
  OrderDetailForCode: main('码单详情页面'),
  OrderEditReturnGood: main('修改退货成本'),
  ComplementWeightAndPrice: main('补重补价', { backSwipe: false }),
  // Buyers
  BuyerManage: main('买家管理页面'),
  BuyerCreditList: main('买家采购详情'),
  BuyerRepaymentList: both('买家还款详情'),
  BuyerDetail: main('买家详情页面'),
  BuyerImport: main('导入买家页面'),
  AddBuyerFormPage: main('新增买家页面', { backSwipe: false }),
  BuyerClass: main('买家分类', { backSwipe: false }),
  BuyerClassManagement: main('分类管理', { backSwipe: false }),
  AddBuyer: main('选择买家页面'),
  AddContact: main('手机联系人页面'),
  ImportSetting: main('通讯录权限页面'),
  SelectBuyerMerge: main('关联子买家'),
  RelevancyBuyer: main('子买家管理'),
  // Credit and repayment
  CreditList: main('欠款列表页面'),
  TotalCreditList: main('欠款列表页面'),
  ShareFriendCircle: main('朋友圈催款'),
  RepayList: main('班次还款列表页面'),
  RepayRecord: main('还款记录页面'),
  RepayDetail: both('还款详情页面'),
  CreditImportFormPage: main('历史赊欠录入页面', { backSwipe: false }),
  SelectCreditOrderShare: main('账单分享'),
  // Goods catalogue
  GoodsManage: main('货品管理页面'),
  GoodsAdd: main('添加货品页面', { backSwipe: false }),
  GoodsAdditionFee: main('附加费设置', { backSwipe: false }),
  GoodsStock: main('库存设置', { backSwipe: false }),
  GoodsBasket: main('筐子设置', { backSwipe: false }),
  GoodsSaleRule: main('售卖方式设置', { backSwipe: false }),
  GoodsSmallShop: main('小店设置', { backSwipe: false }),
  GoodsCategory: main('货品分类页面', { backSwipe: true }),
  // Stock, batches and suppliers
  GoodsSelect: main('选择货品页面'),
  GoodsPutStock: main('货品入库', { backSwipe: false }),
  StockManage: main('库存管理'),
  StorageGoods: main('入库-货品'),
  StorageRecord: main('入库记录'),
  ZYStockDetail: main('自营库存管理'),
  DMStockDetail: main('代卖库存详情'),
  AssignInvoicer: main('设置开票员工', { backSwipe: false }),
  SortGoodsAndBatch: main('货品排序', { backSwipe: false }),
  SaleBatchAdd: main('新增批次', { backSwipe: false }),
  SaleGoodAdd: main('新增入库单', { backSwipe: false }),
  addBatchShipper: main('新增批次选择货主页面'),
  ModifySupplierFormPage: main('新增货主页面', { backSwipe: false }),
  SupplierImport: main('导入货主页面'),
  SupplierManage: main('货主管理页面'),
  SupplierDetails: main('货主详情页面'),
  BatchCountV630: main('结算管理'),
  ZYInputSpend: main('费用'),
  AddFee: main('费用'),
  EditStock: main('盘点、报损'),
  // Shift accounting and statistics
  EmployeeClassesDetail: main('员工交账明细'),
  InputSpend: main('收支', { backSwipe: false }),
  RevenueManage: main('收支管理', { backSwipe: false }),
  ClassesCount: main('班次统计'),
  StatementCenter: main('报表中心'),
  ChooseClasses: main('选择班次'),
  ClassesBillStatistic: main('班次单据统计页面'),
  StatisticsWeb: main('经营总表'),
  GoodsSaleDetail: main('货品销售明细'),
  BatchSaleDetail: main('批次销售明细'),
  // Mini mode
  MiniTabsView: miniOnly('导航页'),
  MiniSelectBuyer: miniOnly('选择买家'),
  MiniAddBuyer: miniOnly('加买家', { backSwipe: false }),
  MiniBuyerDetail: miniOnly('买家详情'),
  MiniCashProduct: miniOnly('选择货品'),
  MiniAddProduct: miniOnly('加货品', { backSwipe: false }),
  MiniCashGoodsAdd: miniOnly('货品数量、重量、单价', { backSwipe: false }),
  MiniProductManage: miniOnly('货品管理'),
  MiniChangeOrder: miniOnly('改单', { backSwipe: false }),
  MiniChangeWhiteOrder: miniOnly('改赊欠', { backSwipe: false }),
  MiniBuyerList: miniOnly('买家还款'),
  VideoTutorial: miniOnly('视频教程'),
  // UI kit
  SearchController: main('搜索页面'),
  // Login
  Privacy2: both('隐私及服务条款'),
} satisfies Record<string, RouteData>;

/** Routes of the login stack. */
export const loginRoutes = {
  Login: { analyticTitle: '登录' },
  Privacy: { analyticTitle: '隐私及服务条款' },
};

/**
 * Login routes carry a title but no stacks, so they are kept out of `routes` and aren't
 * `RouteData`.
 */
export type LoginRouteName = keyof typeof loginRoutes;
/**
 * Holds both `Privacy`, from the login routes, and `Privacy2`, from the table. So not every
 * `RouteName` is a key of `routes`: `Login` and `Privacy` have to be ruled out before one looks a
 * name up there. `screens.ts` leaves out `Privacy2`, which `shownName` turns into `Privacy`.
 */
export type RouteName = keyof typeof routes | LoginRouteName;

/** The privacy page stands in the table under a name of its own and in every stack under this one. */
export const shownName = (name: keyof typeof routes): RouteName => (name === 'Privacy2' ? 'Privacy' : name);

/**
 * `as const` keeps the value as the literal `'ReturnBasket'` instead of `string`, so it is
 * accepted where a `RouteName` is asked for. The name isn't compared with the table at this place:
 * whoever renames the key there changes it here as well.
 */
export const ROUTE_NAME = { ReturnBasket: 'ReturnBasket' } as const;

/**
 * Each of these has `mini` among its stacks in `routes`, and some, such as `Gathering` and
 * `OrderDetail`, have `main` too. It isn't the whole mini stack: `MiniTabsView`, `About` and
 * `Setting`, for example, belong to that stack without standing here. As above, the values are
 * literals that have to follow the keys of the table.
 */
export const MINI_ROUTE_NAME = {
  MiniCashProduct: 'MiniCashProduct',
  MiniCashGoodsAdd: 'MiniCashGoodsAdd',
  MiniProductManage: 'MiniProductManage',
  MiniAddProduct: 'MiniAddProduct',
  MiniBuyerList: 'MiniBuyerList',
  MiniBuyerDetail: 'MiniBuyerDetail',
  MiniSelectBuyer: 'MiniSelectBuyer',
  MiniAddBuyer: 'MiniAddBuyer',
  BuyerRepaymentList: 'BuyerRepaymentList',
  Gathering: 'Gathering',
  OrderManage: 'OrderManage',
  OrderDetail: 'OrderDetail',
  MiniChangeOrder: 'MiniChangeOrder',
  MiniChangeWhiteOrder: 'MiniChangeWhiteOrder',
  VideoTutorial: 'VideoTutorial',
  PublicWeb: 'PublicWeb',
} as const;
