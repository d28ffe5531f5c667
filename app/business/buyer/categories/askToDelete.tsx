/*
 * Asks the backend whether a category still has buyers, then either deletes it straight away or
 * puts a question on the page whose confirm button does so. Both ways run the same `send`, which
 * leaves the request, the toast and the events to `deleteCategory`.
 */
import { Emphasis, MessageText } from '@/base/common/components/VRNDialog/MessageArea';
import { Loading } from '@/common/component/loading.screen/Loading';
import { askOnPage } from '@/core/navigation/askOnPage';
import type { PageNavigation } from '@/core/navigation/pageProps';
import type { AppThunk } from '@/core/store/types';
import { buyerRequest } from '../actions/buyerRequest';
import type { BuyerCategory } from '../state';
import { deleteCategory } from './categoryChanges';

/** Deletes an empty category at once. Buyers would lose theirs, so that needs a word first. */
export const askToDelete =
  (category: BuyerCategory, page: Pick<PageNavigation, 'isFocused'>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const send = async () => {
      const endWait = Loading.waiting();
      await dispatch(deleteCategory(category));
      endWait();
    };
    const endWait = Loading.waiting();
    const reply = await buyerRequest.existRelation(category.id);
    // This wait ends first because `send` opens one of its own.
    endWait();
    // Without an answer there may be buyers.
    if (reply.code === 200 && reply.data !== true) {
      // Reached only with code 200 and data other than `true`; a failed check goes on to the
      // question.
      await send();
      return;
    }
    askOnPage({
      isOnShow: page.isFocused,
      undone: `买家分类“${category.categoryName}”还没有删除`,
      message: (
        <MessageText>
          确定要删除分类<Emphasis> {category.categoryName} </Emphasis>
          吗？删除后，分类中的买家将重置为未分类
        </MessageText>
      ),
      confirmTitle: '删除',
      confirmTheme: 'danger',
      pressConfirm: () => void send(),
    });
  };
