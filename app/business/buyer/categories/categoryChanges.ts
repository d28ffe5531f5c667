import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { ApiFailure } from '@/core/http/ApiResult';
import { isAnswer } from '@/core/http/isAnswer';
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

/** Without an answer it may be done all the same: the lists look. */
const lookAgain =
  (failure: ApiFailure): AppThunk =>
  (dispatch) => {
    if (!isAnswer(failure)) void dispatch(BuyerCategoryAction.getCategoryData());
  };

/** Resolves with whether the backend has taken the new name. */
export const renameCategory =
  (category: BuyerCategory, categoryName: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const renamed = { ...category, categoryName };
    const reply = await buyerRequest.updateCategory(renamed);
    if (reply.code !== 200) {
      dispatch(lookAgain(reply));
      return false;
    }
    Toast.show('修改买家分类成功');
    void dispatch(BuyerCategoryAction.getCategoryData());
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
    if (reply.code !== 200) {
      dispatch(lookAgain(reply));
      return;
    }
    Toast.show('删除买家分类成功');
    void dispatch(BuyerCategoryAction.getCategoryData());
    deviceEvents.emit(BUYER_CATE_DELETE, { id });
    if (dispatch(isChosenInPicker(category))) dispatch(BuyerCategoryAction.setCategory({ type: 'clear' }));
  };
