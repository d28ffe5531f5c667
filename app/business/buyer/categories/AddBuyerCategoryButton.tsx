import type { StyleProp, ViewStyle } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BottomButton } from '@/common/component/button/VRNButton';
import { categoryNameRule, showNameDialog } from '@/common/component/form/showNameDialog';
import { isAnswer } from '@/core/http/isAnswer';
import { deviceEvents } from '@/platform/deviceEvents';
import { buyerRequest } from '../actions/buyerRequest';
import { BUYER_CATE_ADD } from '../categoryEvents';

interface AddBuyerCategoryButtonProps {
  style?: StyleProp<ViewStyle>;
  /** Loads the categories again. */
  refresh: () => void;
  /** The form that led here has a category already. Any other form takes the new one. */
  initValue: boolean;
}

export function AddBuyerCategoryButton({ style, refresh, initValue }: AddBuyerCategoryButtonProps) {
  const save = async (categoryName: string) => {
    const reply = await buyerRequest.addCategory({ categoryName });
    if (reply.code !== 200) {
      // It may be there all the same.
      if (!isAnswer(reply)) refresh();
      return false;
    }
    Toast.show('新增买家分类成功');
    refresh();
    if (!initValue) deviceEvents.emit(BUYER_CATE_ADD, { categoryName, id: Number(reply.data) });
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
