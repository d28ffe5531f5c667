import type { ReactElement } from 'react';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { useSending } from '@/common/component/loading.screen/useSending';
import { httpRequest } from '@/core/http/httpRequest';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';

interface CheckMemoButtonProps {
  navigation: Pick<PageNavigation, 'dispatch' | 'isFocused'>;
  /** True when memo orders are open, and the user goes on all the same. */
  onClick: (isAnyway: boolean) => void;
  /** What going on all the same is called. */
  skipTitle: string;
  /** Asks for no memo orders. */
  skipCheck: boolean;
  /** Draws what is tapped. */
  children: (press: () => void) => ReactElement;
}

/** Before it goes on it tells of memo orders that still wait to be settled. */
export function CheckMemoButton({
  navigation,
  onClick,
  skipTitle,
  skipCheck,
  children,
}: CheckMemoButtonProps) {
  const { send } = useSending();

  const check = async () => {
    const reply = await httpRequest.get<number>('vrnOrder/memo/memoTotalCount');
    // Over a page that has been opened meanwhile nobody would know what the question is about.
    if (!navigation.isFocused() || reply.code !== 200) return;
    // Null is none; an answer that says nothing at all may hide some.
    const count = reply.data === undefined ? 1 : Number(reply.data);
    if (count <= 0) {
      onClick(false);
      return;
    }
    Modal.showConfirmModal({
      message: '您还有未处理的码单，是否处理？',
      cancelTitle: skipTitle,
      pressCancel: () => onClick(true),
      confirmTitle: '去处理',
      pressConfirm: () => navigatorTool.setProps({ navigation }).push('OrderManage', { tabIndex: 0 }),
    });
  };

  return children(() => {
    if (skipCheck) onClick(false);
    else void send(check);
  });
}
