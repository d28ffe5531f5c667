import { StyleSheet, Text } from 'react-native';
import { Modal } from '../../../base/common/components/VRNDialog/Modal';
import { Loading } from '../../../common/component/loading.screen/Loading';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import type { AppThunk } from '../../../core/store/types';
import { buyerRequest } from '../actions/buyerRequest';
import type { BuyerCategory } from '../state';
import { deleteCategory } from './categoryChanges';

/** Deletes an empty category at once. Buyers would lose theirs, so that needs a word first. */
export const askToDelete =
  (category: BuyerCategory): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const send = async () => {
      const endWait = Loading.waiting();
      await dispatch(deleteCategory(category));
      endWait();
    };
    const endWait = Loading.waiting();
    const reply = await buyerRequest.existRelation(category.id);
    endWait();
    // Without an answer there may be buyers.
    if (reply.code === 200 && reply.data !== true) {
      await send();
      return;
    }
    Modal.showConfirmModal({
      message: (
        <Text style={styles.message}>
          确定要删除分类<Text style={styles.name}> {category.categoryName} </Text>
          吗？删除后，分类中的买家将重置为未分类
        </Text>
      ),
      confirmTitle: '删除',
      confirmTheme: 'danger',
      pressConfirm: () => void send(),
    });
  };

const styles = StyleSheet.create({
  message: {
    ...bs.setFont(32),
    ...bs.setPaddingHorizontal(40),
    ...bs.setPaddingVertical(12),
    lineHeight: bs.setHeight(48).height,
    textAlign: 'center',
    color: color.text_normal_black,
  },
  name: { fontWeight: 'bold' },
});
