import { PACK_KIND } from '@/core/enums';

const { ding_zhuang, fei_ding_zhuang, san_zhuang, jiao_cai, chai_bao } = PACK_KIND;

/** What the market trades in. Weights are in 斤, and so are prices by weight. */
export interface Variety {
  name: string;
  packKind: number;
  numberUnit: string;
  packWeight: number;
  unitPrice: number;
  tradeFee?: number;
  packFee?: number;
  iceWeight?: number;
  basketType?: number;
  /** Pieces or weight left of own goods that may not be sold beyond it. */
  left?: number;
  /** Unit, how many are in one of the unit above, price. */
  units?: [unitName: string, factor: number, price: number][];
  /** Grades, each with a name of its own behind the variety's. */
  grades?: Variety[];
  /** All grades are taken from one heap. */
  uniteStock?: boolean;
  /** What the online shop shows and says of it; the picture is one of `pages/goods`. */
  photo?: string;
  remark?: string;
}

type Extras = Omit<Partial<Variety>, 'name' | 'packKind'>;

const fixed = (name: string, numberUnit: string, packWeight: number, unitPrice: number, extras?: Extras) => ({
  name,
  packKind: ding_zhuang,
  numberUnit,
  packWeight,
  unitPrice,
  ...extras,
});
const weighed = (
  name: string,
  numberUnit: string,
  packWeight: number,
  unitPrice: number,
  extras?: Extras,
) => ({
  ...fixed(name, numberUnit, packWeight, unitPrice, extras),
  packKind: fei_ding_zhuang,
});
const loose = (name: string, unitPrice: number, extras?: Extras) => ({
  ...fixed(name, '件', 0, unitPrice, extras),
  packKind: san_zhuang,
});
const greens = (name: string, unitPrice: number) => ({ ...loose(name, unitPrice), packKind: jiao_cai });
const split = (name: string, units: NonNullable<Variety['units']>, extras?: Extras) => ({
  ...fixed(name, units[0][0], 0, units[0][2], { units, ...extras }),
  packKind: chai_bao,
});

/** By category. Names hold no numerals: a spoken order is cut at them. */
export const varieties: Readonly<Record<string, Variety[]>> = {
  叶菜: [
    loose('小白菜', 0.9),
    weighed('大白菜', '袋', 60, 0.65, { packFee: 1 }),
    fixed('娃娃菜', '包', 10, 12),
    greens('油麦菜', 2.2),
    greens('菜心', 3.5),
    greens('空心菜', 2.8),
    greens('韭菜', 2.4),
    loose('菠菜', 2.6),
    weighed('生菜', '筐', 25, 1.9, { iceWeight: 0.5, basketType: 1 }),
    loose('芹菜', 1.4),
    loose('香菜', 4.5),
    weighed('包菜', '袋', 50, 0.8),
    fixed('紫甘蓝', '件', 30, 36, { tradeFee: 0.5 }),
  ],
  根茎: [
    loose('土豆', 1.15),
    loose('黄心土豆', 1.35),
    weighed('白萝卜', '袋', 50, 0.75),
    fixed('胡萝卜', '箱', 20, 32, { tradeFee: 0.5, photo: 'carrot', remark: '洗净装箱，粗细均匀' }),
    {
      ...loose('红薯', 1.6),
      uniteStock: true,
      grades: [loose('大果', 1.8), loose('中果', 1.6), loose('小果', 1.1)],
    },
    weighed('莲藕', '袋', 40, 2.6, { iceWeight: 1 }),
    fixed('铁棍山药', '箱', 10, 58, { tradeFee: 0.5 }),
    loose('芋头', 2.3),
    loose('莴笋', 1.5),
    weighed('洋葱', '袋', 40, 0.9),
    loose('竹笋', 4.2),
  ],
  瓜茄: [
    weighed('黄瓜', '筐', 45, 2.35, { iceWeight: 0.5, packFee: 1 }),
    weighed('西红柿', '筐', 40, 2.1, { basketType: 1, photo: 'tomato', remark: '自然熟，沙瓤多汁' }),
    weighed('茄子', '筐', 35, 1.95, { photo: 'eggplant' }),
    weighed('青椒', '筐', 30, 2.5, { packFee: 1 }),
    loose('冬瓜', 0.6),
    loose('南瓜', 0.95),
    loose('丝瓜', 2.8),
    fixed('苦瓜', '箱', 20, 46, { tradeFee: 0.5 }),
    weighed('西葫芦', '筐', 40, 1.3),
    split('小米辣', [
      ['箱', 1, 96],
      ['斤', 20, 5.5],
    ]),
    split('圣女果', [
      ['箱', 1, 54],
      ['盒', 12, 5],
    ]),
    split(
      '甜玉米',
      [
        ['袋', 1, 48],
        ['根', 40, 1.5],
      ],
      { photo: 'corn' },
    ),
  ],
  豆类: [
    loose('豇豆', 3.2),
    fixed('荷兰豆', '箱', 10, 62, { tradeFee: 0.5 }),
    loose('毛豆', 2.9),
    loose('扁豆', 3.1),
    weighed('黄豆芽', '筐', 20, 1.1, { basketType: 2 }),
  ],
  菌菇: [
    split(
      '香菇',
      [
        ['箱', 1, 76],
        ['斤', 10, 8],
      ],
      { photo: 'mushroom' },
    ),
    fixed('金针菇', '箱', 20, 42),
    loose('平菇', 3.3),
    fixed('杏鲍菇', '箱', 12, 38),
    loose('木耳', 6.5),
    split('海鲜菇', [
      ['箱', 1, 45],
      ['包', 20, 2.5],
    ]),
  ],
  葱姜蒜: [
    weighed('大葱', '捆', 20, 1.6),
    greens('小葱', 3),
    loose('生姜', 5.2),
    fixed('大蒜', '袋', 20, 68),
    fixed('蒜薹', '箱', 20, 88, { tradeFee: 1 }),
    loose('花椒', 28, { left: 60 }),
  ],
  水果: [
    fixed('苹果', '箱', 20, 85.5, { tradeFee: 0.5, basketType: 1 }),
    fixed('赣南脐橙', '箱', 20, 72, { tradeFee: 0.5 }),
    fixed('砂糖橘', '筐', 24, 66, { tradeFee: 0.5, basketType: 1 }),
    fixed('香蕉', '箱', 26, 55),
    loose('西瓜', 1.1, { photo: 'melon', remark: '包熟包甜，可切开看' }),
    split('葡萄', [
      ['箱', 1, 120],
      ['盒', 4, 31],
      ['斤', 5, 6.5],
    ]),
    fixed('草莓', '箱', 10, 130, { left: 12 }),
    fixed('樱桃', '箱', 10, 260, { left: 0 }),
    {
      ...loose('荸荠', 3),
      grades: [
        split('带皮', [
          ['箱', 1, 56],
          ['斤', 20, 3],
        ]),
        loose('去皮', 6.8),
      ],
    },
  ],
};

/** With these in front and behind, a large stall's goods keep names of their own. */
export const origins = [
  ...['山东', '寿光', '河北', '内蒙', '甘肃', '云南', '海南', '广西', '江苏', '安徽'],
  ...['河南', '陕西', '新疆', '湖北', '湖南', '成都', '辽宁', '吉林', '福建', '江西'],
  ...['浙江', '宁夏', '山西', '贵州', '青海', '广东', '重庆', '天津', '崇明', '延边'],
];
export const specifications = ['精品', '优选', '统货', '特级', '商超装', '出口级'];
