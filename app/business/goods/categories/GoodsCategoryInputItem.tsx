/*
 * Draws the category field of the goods form: pressing it opens a popup with the categories,
 * clearing it reports null, and a button beside it adds a new one. The choice itself belongs to
 * the parent, which passes it in as value and hears of changes through onChange. A new category is
 * not chosen here; the parent gets its name through afterUpdateClass.
 */
import { Keyboard, StyleSheet } from 'react-native';
import { NormalButton } from '@/common/component/button/VRNButton';
import { categoryNameRule, showNameDialog } from '@/common/component/form/showNameDialog';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { getSelectRows, showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { EmptyState } from '@/common/component/texts/EmptyState';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { NOT_LOADED } from '@/core/figure';
import { SelectBox } from '../fields/SelectBox';
import type { SideList } from '../fields/useSideList';
import type { GoodsCategoryModel } from '../models';
import { addGoodsCategory } from './categoryActions';

export interface GoodsCategoryInputItemProps {
  /** The `categoryId` of the chosen one; goods without a category have none, or 0. */
  value?: number | null;
  /**
   * Its rows are unset as long as the list hasn't come, and the field then shows NOT_LOADED.
   */
  categories: SideList<GoodsCategoryModel>;
  /** Gets null when the choice is taken back. */
  onChange: (categoryId: number | null) => void;
  /** The stall has a new category of this name. */
  afterUpdateClass: (categoryName: string) => Promise<void>;
}

/** The category in the form of goods. */
export function GoodsCategoryInputItem({
  value,
  categories,
  onChange,
  afterUpdateClass,
}: GoodsCategoryInputItemProps) {
  const choose = () => {
    Keyboard.dismiss();
    // The popup takes the rows handed to the callback, as categories.rows may still be unset at
    // the press.
    categories.use(showChoice);
  };
  const showChoice = (rows: readonly GoodsCategoryModel[]) => {
    const options = rows.map(({ categoryId, categoryName }) => ({ label: categoryName, value: categoryId }));
    showPopupWithContent(
      <PopupContainer title="货品分类">
        {options.length > 0 ? (
          getSelectRows({ data: options, value: value ?? undefined, onChange })
        ) : (
          <EmptyState style={styles.empty} iconStyle={styles.emptyIcon} />
        )}
      </PopupContainer>,
    );
  };
  const add = () =>
    showNameDialog({
      title: '新增分类',
      rule: categoryNameRule,
      save: async (categoryName) => {
        const result = await addGoodsCategory(categoryName);
        // A name that wasn't accepted must not reach afterUpdateClass, which counts on the
        // category being there.
        if (result.code !== 200) return false;
        // Until the goods are in it, nothing can be saved, and no other category chosen.
        await afterUpdateClass(categoryName);
        return true;
      },
    });

  // A value whose row is missing from a loaded list gets no placeholder, since these goods do have
  // a category; null and 0 ask for a choice.
  return (
    <SelectBox
      title="货品分类"
      text={categories.rows?.find(({ categoryId }) => categoryId === value)?.categoryName}
      placeholder={categories.rows ? (value ? undefined : '请选择货品分类') : NOT_LOADED}
      onPress={choose}
      onClear={() => onChange(null)}
    >
      <NormalButton
        title="新增分类"
        theme="borderGreen"
        borderWidth={2}
        icon={img.iconAdd}
        iconType="custom"
        imageSize={{ width: 28 }}
        style={styles.button}
        onPress={add}
      />
    </SelectBox>
  );
}

const styles = StyleSheet.create({
  button: {
    ...bs.setHeight(80),
    ...bs.setPaddingHorizontal(16),
    ...bs.setMarginLeft(16),
    ...bs.setBorderRadius(8),
  },
  empty: bs.setHeight(320),
  emptyIcon: bs.setMarginTop(48),
});
