import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { AppThunk } from '@/core/store/types';
import { deviceEvents } from '@/platform/deviceEvents';
import { BuyerCategoryAction } from '../actions/BuyerCategoryAction';
import { buyerRequest } from '../actions/buyerRequest';
import { BUYER_CATE_DELETE, BUYER_CATE_EDIT } from '../categoryEvents';
import type { BuyerCategory } from '../state';

const isChosenInPicker =
  ({ id }: BuyerCategory): AppThunk<boolean> =>
  (_dispatch, getState) =>
    getState().buyerList.selectCate?.categoryId === id;

/** Resolves with whether the backend has taken the new name. */
export const renameCategory =
  (category: BuyerCategory, categoryName: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const renamed = { ...category, categoryName };
    const reply = await buyerRequest.updateCategory(renamed);
    // Whatever came back: without an answer it may have the name, and a refusal may come of what was done elsewhere.
    void dispatch(BuyerCategoryAction.getCategoryData());
    if (reply.code !== 200) return false;
    Toast.show('修改买家分类成功');
    deviceEvents.emit(BUYER_CATE_EDIT, renamed);
    if (dispatch(isChosenInPicker(category))) {
      dispatch(
        BuyerCategoryAction.setCategory({ type: 'select', data: { categoryId: category.id, categoryName } }),
      );
    }
    return true;
  };

/** The backend leaves the category's buyers without one. */
export const deleteCategory =
  (category: BuyerCategory): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { id } = category;
    const reply = await buyerRequest.deleteCategory(id);
    void dispatch(BuyerCategoryAction.getCategoryData());
    if (reply.code !== 200) return;
    Toast.show('删除买家分类成功');
    deviceEvents.emit(BUYER_CATE_DELETE, { id });
    if (dispatch(isChosenInPicker(category))) dispatch(BuyerCategoryAction.setCategory({ type: 'clear' }));
  };
