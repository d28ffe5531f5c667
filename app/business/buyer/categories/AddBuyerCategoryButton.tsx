import type { StyleProp, ViewStyle } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BottomButton } from '@/common/component/button/VRNButton';
import { categoryNameRule, showNameDialog } from '@/common/component/form/showNameDialog';
import { addOnce } from '@/core/addOnce';
import { answerInTime } from '@/core/http/answerInTime';
import { buyerRequest } from '../actions/buyerRequest';
import type { BuyerCategory } from '../state';

interface AddBuyerCategoryButtonProps {
  style?: StyleProp<ViewStyle>;
  /** Loads the categories again. */
  refresh: () => void;
  /** Gets the new one, if the form that led here has none. */
  adopt?: (category: BuyerCategory) => void;
}

async function findCategory(categoryName: string): Promise<number | undefined> {
  const reply = await answerInTime(buyerRequest.getCategoryList);
  const found = reply.code === 200 && reply.data.find((category) => category.categoryName === categoryName);
  return found ? found.id : undefined;
}

export function AddBuyerCategoryButton({ style, refresh, adopt }: AddBuyerCategoryButtonProps) {
  const save = async (categoryName: string) => {
    const reply = await addOnce({
      kind: 'buyer category',
      entered: { categoryName },
      add: () => buyerRequest.addCategory({ categoryName }),
      find: () => findCategory(categoryName),
    });
    if (reply.code !== 200) return false;
    Toast.show('新增买家分类成功');
    refresh();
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
