export interface GoodsCategoryModel {
  categoryId: number;
  categoryName: string;
}
