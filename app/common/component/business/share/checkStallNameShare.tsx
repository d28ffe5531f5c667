import { Modal } from '@/base/common/components/VRNDialog/Modal';
import type { AppDispatch } from '@/core/store/types';
import { UserInfoManager } from '@/login/UserInfoManager';
import { StallNameForm } from './StallNameForm';
import { stallContact } from './stallContact';

/**
 * A buyer who gets a bill has to see whose it is: a stall without a name is asked for one, and `next` runs once it has
 * it. Without `dispatch` nobody is asked. `editOnly` lets the person change the name that there is.
 */
export function checkStallNameShare(dispatch?: AppDispatch, next?: () => void, editOnly = false): void {
  const { stallPhone, address } = stallContact();
  const stallName = UserInfoManager.getInstance().getStallName();
  // A new stall is called by its phone number.
  const ownName = stallName === stallPhone ? '' : stallName;
  if (!dispatch || (ownName && !editOnly)) {
    next?.();
    return;
  }
  // Over the card whose share is waiting for the name.
  const close = Modal.getInstance().over(() =>
    Modal.showNewModal({
      title: editOnly ? '修改商行名称' : '提示',
      model: { maskClosable: false, isCustomContent: true },
      message: (
        <StallNameForm
          hint={editOnly ? undefined : '请填写您的商行名称和地址\n以便买家查看账单时能知道您是哪个商行'}
          initial={editOnly ? { stallName: ownName, address } : { stallName: '', address: '' }}
          confirmTitle={editOnly ? '确定' : '去分享'}
          dispatch={dispatch}
          cancel={() => close()}
          done={() => {
            close();
            next?.();
          }}
        />
      ),
    }),
  );
}
