import type { StallUnit } from '@/business/goods/models';
import type { CashGoods, CashGoodsUnit } from '@/core/api/cashierApi';
import type { Maybe } from '@/core/api/types';
import { PACK_KIND } from '@/core/enums';
import { groupBy } from '@/core/groupBy';
import { canBeRead, pinyinReadings } from '@/core/pinyin';
import type { ParsedLine } from './parseOrderText';

/** A unit of goods that are sold in parts of a pack. */
interface SpokenUnit extends CashGoodsUnit {
  /** Readings of the name, kept from the first time they were needed. */
  pinyinUnitNameName?: string[];
}

/** What the matcher reads of the cashier's goods. */
export interface SpokenGoods extends Pick<CashGoods, 'packKind' | 'headId' | 'level'> {
  productName: string;
  unitList?: Maybe<SpokenUnit[]>;
  productResultVOList?: Maybe<SpokenGoods[]>;
  /** Readings of the name, kept from the first time they were needed. */
  pinyinProductName?: string[];
}

/** Goods, or one level of them, under the names that they are called by. */
interface Offer {
  goods: SpokenGoods;
  name: string;
  /** The text that is compared by its sound. */
  soundName: string;
}

const listOffers = (goodsList: readonly SpokenGoods[]): Offer[] =>
  goodsList.flatMap((goods) => {
    const { productName } = goods;
    if (!goods.headId) return [{ goods, name: productName, soundName: productName }];
    return (goods.productResultVOList ?? []).map((level) => {
      const soundName = `${productName}${level.level ?? ''}`;
      return { goods: level, name: level.headId ? soundName : level.productName, soundName };
    });
  });

type Offers = Map<string, Offer[]>;

const areEqual = (a: readonly string[], b: readonly string[]): boolean =>
  a.length === b.length && a.every((reading, position) => reading === b[position]);

/** `readings` are as many as the name has characters. */
function soundsLike({ goods, soundName }: Offer, readings: readonly string[]): boolean {
  // Reading a name in full takes long with thousands of goods: a wrong character rules nearly all of them out.
  if (!readings.every((reading, position) => canBeRead(soundName.charAt(position), reading))) return false;
  goods.pinyinProductName ??= pinyinReadings(soundName);
  return areEqual(goods.pinyinProductName ?? [], readings);
}

function isCalled(unit: SpokenUnit, spoken: string): boolean {
  if (unit.unitName === spoken) return true;
  const readings = pinyinReadings(spoken);
  unit.pinyinUnitNameName ??= pinyinReadings(unit.unitName);
  return Boolean(readings && unit.pinyinUnitNameName && areEqual(unit.pinyinUnitNameName, readings));
}

/** Goods in parts of a pack are only meant if one of their units was said; the line is then counted in it. */
function fitUnit(line: ParsedLine, goods: SpokenGoods): boolean {
  if (Number(goods.packKind) !== PACK_KIND.chai_bao) return true;
  if (!line.speakUnit) return false;
  const unit = goods.unitList?.find((candidate) => isCalled(candidate, line.speakUnit));
  if (!unit) return false;
  // A weight was turned into the stall's unit; the unit of the goods is the one that was said.
  line.saleNumber = line.speakNumber;
  line.numberUnit = unit.unitName;
  line.unit = unit;
  return true;
}

/** Two matches are as good as none, so the search ends there. */
function findGoods(
  line: ParsedLine,
  offers: readonly Offer[] = [],
  isMeant?: (offer: Offer) => boolean,
): SpokenGoods[] {
  const found: SpokenGoods[] = [];
  for (const offer of offers) {
    try {
      if (isMeant?.(offer) === false || !fitUnit(line, offer.goods)) continue;
    } catch (error) {
      console.warn('Goods could not be compared with a spoken name', error);
      continue;
    }
    found.push(offer.goods);
    if (found.length === 2) break;
  }
  return found;
}

function findBySound(line: ParsedLine, byFirstCharacter: Offers): SpokenGoods[] {
  const readings = pinyinReadings(line.productName);
  if (!readings) return [];
  const offers = [...byFirstCharacter]
    .filter(([character]) => canBeRead(character, readings[0]))
    .flatMap(([, group]) => group.filter(({ soundName }) => soundName.length === line.productName.length));
  return findGoods(line, offers, (offer) => soundsLike(offer, readings));
}

/**
 * Ties the lines to the goods that they name, by the text and else by the sound, in place: a line whose goods are
 * found gives way to one that has the fields of both. Sounds are only compared once pinyin is loaded.
 */
export function matchGoods(
  lines: ParsedLine[],
  goodsList: readonly SpokenGoods[],
  unitList: readonly Partial<StallUnit>[] = [],
): void {
  const offers = listOffers(goodsList);
  const byName = groupBy(offers, ({ name }) => name);
  const byFirstCharacter = groupBy(offers, ({ soundName }) => soundName.charAt(0));
  lines.forEach((line, index) => {
    const named = findGoods(line, byName.get(line.productName));
    const found = named.length > 0 ? named : findBySound(line, byFirstCharacter);
    if (found.length === 1) {
      lines[index] = { ...line, ...found[0] };
    } else if (unitList.length > 0) {
      const unit = unitList.find(({ unitName }) => unitName === line.numberUnit) ?? unitList[0];
      line.numberUnit = unit.unitName ?? '';
      line.numberUnitKey = unit.unitKey ?? '';
    }
  });
}
