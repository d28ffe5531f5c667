/*
 * Draws a button that asks for a name and creates a buyer category with it. The name goes to
 * `save`, which creates the category through `addOnce`, has the page load its list again and
 * offers the new one to `adopt`. The dialog gets true or false back.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BottomButton } from '@/common/component/button/VRNButton';
import { categoryNameRule, showNameDialog } from '@/common/component/form/showNameDialog';
import { addOnce } from '@/core/addOnce';
import { buyerRequest } from '../actions/buyerRequest';
import type { BuyerCategory } from '../state';

interface AddBuyerCategoryButtonProps {
  style?: StyleProp<ViewStyle>;
  /** Loads the categories again. */
  refresh: () => void;
  /** Gets the new one, if the form that led here has none. */
  adopt?: (category: BuyerCategory) => void;
}

export function AddBuyerCategoryButton({ style, refresh, adopt }: AddBuyerCategoryButtonProps) {
  const save = async (categoryName: string) => {
    const reply = await addOnce({
      kind: 'buyer category',
      entered: { categoryName },
      add: () => buyerRequest.addCategory({ categoryName }),
      list: buyerRequest.getCategoryList,
      // Looked up by name, as a lost answer leaves no id to look for.
      find: (categories) => categories.find((category) => category.categoryName === categoryName)?.id,
    });
    if (reply.code !== 200) return false;
    Toast.show('新增买家分类成功');
    refresh();
    // Without an id in the reply there is nothing to adopt, but the list is loaded again all the
    // same.
    if (reply.data) adopt?.({ categoryName, id: Number(reply.data) });
    return true;
  };
  return (
    <BottomButton
      title="新增分类"
      style={style}
      onPress={() => showNameDialog({ title: '新增分类', rule: categoryNameRule, save })}
    />
  );
}
