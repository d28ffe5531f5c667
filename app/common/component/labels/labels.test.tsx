/*
 * Renders one label after another from a table and compares the text on the screen with the
 * expected one. The units and the sale amounts come from a mocked config manager, so the results
 * depend on the props in the table and not on a login's settings.
 */
import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { configManager } from '@/login/config/configManager';
import { BasketLabel, GoodsLabel, GoodsSaleLabel, PackageSpecs, SupplierBatchCarNo } from './GoodsLabels';

const units = { productWeightUnit: '斤', productNumberUnit: '件' };

beforeEach(() => {
  jest.spyOn(configManager, 'getUnitWithData').mockReturnValue({ numberUnit: '件', weightUnit: '斤' });
  // A missing amount becomes NaN and then undefined, and 0 becomes undefined too, so the sale
  // label sees either a real amount or none.
  jest.spyOn(configManager, 'getSaleWithData').mockImplementation(({ saleNumber, saleWeight }) => ({
    saleNumber: Number(saleNumber) || undefined,
    saleWeight: Number(saleWeight) || undefined,
  }));
});

test.each<[ReactElement, string]>([
  [<GoodsLabel key="" goodsKindType={1} />, '定'],
  [<GoodsLabel key="" goodsKindType={1} packWeight={20} />, '定20'],
  [<GoodsLabel key="" goodsKindType={2} packWeight={20} />, '非'],
  [<GoodsLabel key="" goodsKindType="1" />, ''],
  [<BasketLabel key="" basketName="大筐" />, '大筐'],
  [<BasketLabel key="" basketType={0} basketName="大筐" />, ''],
  [<PackageSpecs key="" model={{ goodsKindType: 1, packWeight: 20, ...units }} />, '20斤/件'],
  [<PackageSpecs key="" model={{ goodsKindType: 1, packWeight: 20, productWeightUnit: '斤' }} />, '20'],
  [<PackageSpecs key="" model={{ goodsKindType: 2, packWeight: 20, ...units }} />, ''],
  [<SupplierBatchCarNo key="" model={{ supplierName: '老周', batchCarNo: 7 }} />, '老周 0007'],
  [<SupplierBatchCarNo key="" model={{ supplierName: '老周', batchCarNo: '12345' }} />, '老周 12345'],
  [<SupplierBatchCarNo key="" model={{ supplierName: null, batchCarNo: 7 }} />, ' 0007'],
  [<GoodsSaleLabel key="" data={{ saleNumber: 10, saleWeight: 200 }} />, '销量：10件 (200斤)'],
  [<GoodsSaleLabel key="" data={{ saleWeight: 200 }} />, '销量： 200斤'],
  [<GoodsSaleLabel key="" data={{}} />, '销量：  0'],
])('label %#', (label, text) => {
  render(label);
  // The pattern needs at least one character. A label that draws an empty view therefore gives no
  // match, and joining nothing gives the '' that the table expects.
  const texts = screen.queryAllByText(/./).map(({ props }) => props.children);
  expect(texts.join('')).toBe(text);
});
