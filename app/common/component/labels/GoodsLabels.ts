export { BasketLabel, type BasketLabelProps } from './BasketLabel';
export { GoodsAttrName, type GoodsAttrNameProps } from './GoodsAttrName';
export { GoodsLabel, type GoodsLabelProps } from './GoodsLabel';
export { GoodsSaleLabel, type GoodsSaleLabelProps } from './GoodsSaleLabel';
export { PackageSpecs, type PackageSpecsProps } from './PackageSpecs';
export { SupplierBatchCarNo, type SupplierBatchCarNoProps } from './SupplierBatchCarNo';
