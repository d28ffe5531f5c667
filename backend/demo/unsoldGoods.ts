/*
 * Puts goods into the catalogue that the stall does not sell at present. Each entry passes through
 * readProduct as a record of fields, then gets its ids, joins books.products and is published. The
 * stall's categories must be in the books beforehand, because entries name them and are matched by
 * that name.
 */
import { PACK_KIND, STALL_SALE_METHOD, STALL_SALE_TYPE } from '@/core/enums';
import { DAY } from '../common/days';
import type { GoodsBooks } from '../goods/goodsBooks';
import { type ReadProduct, readProduct } from '../goods/readProduct';
import { publish } from '../goods/shelf';
import type { JsonRecord } from '../protocol';
import type { StallOpening } from '../StallOpening';
import { MINIMAL_EDITION } from './people';
import { unitNamed } from './units';

const DISABLED = 0;

interface Entry {
  /** Empty for none. */
  category: string;
  levels: JsonRecord[];
}

/**
 * 箱 is the second unit of the library, so its key is U2.
 */
const fixed = { packKind: PACK_KIND.ding_zhuang, numberUnitKey: unitNamed('箱')?.unitKey };
const loose = { packKind: PACK_KIND.san_zhuang };

/** What the stall has in its catalogue beside the goods that it sells: one of each kind that a list has to show. */
const entries: readonly Entry[] = [
  // Two of one name, told apart by their packs.
  { category: '瓜茄', levels: [{ ...fixed, productName: '西蓝花', packWeight: 20, unitPrice: 46 }] },
  { category: '瓜茄', levels: [{ ...loose, productName: '西蓝花', unitPrice: 2.6 }] },
  { category: '', levels: [{ ...fixed, productName: '鲜百合', packWeight: 10, unitPrice: 98 }] },
  {
    category: '瓜茄',
    levels: [{ ...loose, productName: '佛手瓜', unitPrice: 1.2, productStatus: DISABLED }],
  },
  {
    category: '水果',
    levels: [
      { ...fixed, productName: '冬枣', level: '一级', packWeight: 10, unitPrice: 90 },
      {
        ...fixed,
        productName: '冬枣',
        level: '二级',
        packWeight: 10,
        unitPrice: 66,
        productStatus: DISABLED,
      },
    ],
  },
];

/** The phone minimal edition knows no others. */
const minimalEntries: readonly Entry[] = [
  {
    category: '',
    levels: [
      { packKind: PACK_KIND.fei_ding_zhuang, productName: '佛手瓜', unitPrice: 1.2, productStatus: DISABLED },
    ],
  },
];

/** Stalls that also sell for suppliers wait for a truck with these goods. */
const saleTypeOf = ({ stall }: StallOpening): number =>
  stall.type === MINIMAL_EDITION ||
  stall.saleType === STALL_SALE_TYPE.self_support_goods ||
  stall.saleType === STALL_SALE_TYPE.self_support_batch
    ? STALL_SALE_METHOD.self_support
    : STALL_SALE_METHOD.consignment_sale;

/**
 * Only an explicit false switches a level off; a missing value counts as on.
 */
const isOn = ({ enabled }: ReadProduct['levels'][number]) => enabled !== false;

export function addUnsoldGoods(books: GoodsBooks, opening: StallOpening): void {
  for (const { category, levels } of opening.stall.type === MINIMAL_EDITION ? minimalEntries : entries) {
    // Without a category of that name the id is undefined, and the entry is added all the same.
    const categoryId = books.categories.find(({ categoryName }) => categoryName === category)?.categoryId;
    const [first, ...others] = levels;
    // Category and sale type go on the first level only; further grades carry just their own
    // fields.
    const common = { ...first, categoryId, saleType: saleTypeOf(opening) };
    const read = readProduct({ existLevel: others.length > 0, productLevelCmdList: [common, ...others] });
    const kept = read.levels.map((level) => ({
      ...level,
      productId: ++books.issuedProducts,
      enabled: isOn(level),
    }));
    // A graded product takes one more id after its levels: with 40 issued, two grades get 41 and
    // 42 and the product 43. An ungraded one shares the id of its single level.
    const id = read.isGraded ? ++books.issuedProducts : kept[0].productId;
    const product = { ...read, id, levels: kept };
    books.products.push(product);
    // Published as of yesterday, on a copy that leaves the caller's opening unchanged.
    publish(books, product, { ...opening, now: opening.now - DAY });
  }
}
