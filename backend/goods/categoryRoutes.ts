/*
 * Lists, counts, adds, renames and deletes the categories of goods. A category is one record in
 * the books, and goods refer to it by `categoryId`, with 0 for none. A new name therefore needs a
 * change in one place, while a deletion must first take the id off everything that carries it.
 */
import { booksOf, type Call, type Routes } from '../call';
import { declined, text } from '../protocol';
import type { Category } from '../records';
import { allGoods } from './findGoods';

const LONGEST_NAME = 8;

function requireCategory(call: Call, id: unknown): Category {
  const category = booksOf(call).categories.find(({ categoryId }) => categoryId === Number(id));
  if (!category) throw declined('货品分类不存在');
  return category;
}

/** A name that no other category has. */
function newName(call: Call, own?: Category): string {
  // The name is trimmed before it is measured and compared, so blanks neither count nor make a
  // duplicate look new. `own` is the category being renamed, which may keep its name.
  const name = text(call.body, 'categoryName').trim();
  if (name === '' || name.length > LONGEST_NAME) throw declined(`分类名称应为1至${LONGEST_NAME}个字`);
  const isTaken = booksOf(call).categories.some(
    (category) => category !== own && category.categoryName === name,
  );
  if (isTaken) throw declined('分类名称已存在');
  return name;
}

export const categoryRoutes: Routes = {
  'GET saas category/list': {
    right: 'everybody',
    answer: (call) => {
      // The entry for goods without a category is made for the answer only and comes last; it is
      // never stored.
      const none = call.query.withNone === 'true' ? [{ categoryId: 0, categoryName: '未分类' }] : [];
      return { pageList: [...booksOf(call).categories, ...none] };
    },
  },
  'GET saas category/stat': {
    right: 'everybody',
    answer: (call) => {
      const { categories, products } = booksOf(call);
      return {
        pageList: categories.map((category) => ({
          ...category,
          productNum: products.filter(({ categoryId }) => categoryId === category.categoryId).length,
        })),
      };
    },
  },
  'POST saas category/add': {
    right: 'everybody',
    answer: (call) => {
      const { categories } = booksOf(call);
      const categoryName = newName(call);
      // One more than the highest id: 2 and 5 give 6. The 0 makes the first id 1 when there are no
      // categories. The highest id is issued again after its deletion, so no goods may still carry
      // it then.
      const categoryId = Math.max(0, ...categories.map((category) => category.categoryId)) + 1;
      categories.push({ categoryId, categoryName });
    },
  },
  'PUT saas category/update': {
    right: 'everybody',
    answer: (call) => {
      const category = requireCategory(call, call.body.categoryId);
      // The name is checked before it is assigned, so a refused one leaves the category as it was.
      category.categoryName = newName(call, category);
    },
  },
  'DELETE saas category/delete/*': {
    right: 'everybody',
    answer: (call) => {
      const category = requireCategory(call, call.segments[0]);
      const books = booksOf(call);
      // The catalogue and the goods on sale each hold a `categoryId` of their own. `allGoods`
      // brings in the grades too, which a walk over `books.goods` alone would miss.
      for (const goods of [...books.products, ...allGoods(books)]) {
        if (goods.categoryId === category.categoryId) goods.categoryId = 0;
      }
      books.categories = books.categories.filter((other) => other !== category);
    },
  },
};
