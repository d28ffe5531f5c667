/*
 * Keeps a table of named callbacks, each of which opens one kind of dialog, toast or loading
 * overlay, and hands the table to Openers. No state is held here; the overlays are driven through
 * calls on Modal, Toast and Loading.
 */
import { Text } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { Loading } from '@/common/component/loading.screen/Loading';
import { ToolTextInput } from '@/common/component/press/ToolTextInput';
import { bs } from '@/common/style/bs';
import { Openers } from '../Openers';

export const title = 'Dialogs, toasts, loading';

/**
 * One sentence sixteen times with no break between, so the dialog has to wrap and fit a long
 * message.
 */
const longText = '该买家已有相同电话的记录，继续保存会生成两个买家。'.repeat(16);

/**
 * Each value is a function, so nothing opens while the module loads or renders.
 */
const actions = {
  showConfirmModal: () =>
    Modal.showConfirmModal({
      message: '确定作废该订单吗？作废后不可恢复',
      confirmTheme: 'danger',
      pressConfirm: () => Toast.show('已作废'),
    }),
  'showConfirmModal, long': () => Modal.showConfirmModal({ message: longText }),
  // The input is uncontrolled and nobody reads its text: confirming just calls Modal.hidden, and
  // what was typed is dropped.
  showSquareConfirmModal: () =>
    Modal.showSquareConfirmModal({
      title: '新增分类',
      message: (
        <ToolTextInput
          autoFocus
          placeholder="请输入分类名称"
          backStyle={{ ...bs.setHeight(160), ...bs.setPaddingHorizontal(32), justifyContent: 'center' }}
          style={{
            ...bs.setHeight(80),
            ...bs.setFont(32),
            ...bs.setPaddingHorizontal(16),
            backgroundColor: '#F4F4F4',
          }}
        />
      ),
      pressConfirm: Modal.hidden,
    }),
  // The empty object leaves all options to the defaults of the dialog.
  showBlockModal: () => Modal.showBlockModal({}),
  showTip: () => Modal.showTip({ message: '打印机未连接，请检查蓝牙是否打开' }),
  showNoFooterModal: () => Modal.showNoFooterModal({ message: '今日营业额按营业时间统计', closeIcon: true }),
  showWithContent: () =>
    Modal.showWithContent(<Text style={{ padding: 40, backgroundColor: 'white' }}>Any content</Text>, true),
  'Toast.show': () => Toast.show('保存成功'),
  'Toast.show, long': () => Toast.show('该货品已停用，请先在货品管理中启用后再进行开单操作'),
  'Toast.showTop': () => Toast.showTop('保存成功'),
  'Toast.showBottom': () => Toast.showBottom('保存成功'),
  'Toast.showSuccess': () => Toast.showSuccess('保存成功'),
  'Loading.show': () => {
    Loading.show();
    // Takes the overlay away after 3 seconds; nothing else in this entry would end it.
    setTimeout(Loading.hidden, 3000);
  },
  'Loading.waitingTouch': () => Loading.waitingTouch(),
};

export function Component() {
  return <Openers actions={actions} />;
}
