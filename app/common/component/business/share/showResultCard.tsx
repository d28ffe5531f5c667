import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { VRNDialog } from '@/common/component/presets/VRNDialog';
import type { ToastType } from '@/core/ToastType';
import type { PicShareParams } from './PicShareParams';
import { picShareFactory } from './picShareFactory';

/**
 * A tap beside the card closes it. What was open before comes back then: perhaps it tells what is wrong with the
 * transaction.
 */
export function showResultCard(type: ToastType, params: PicShareParams): void {
  const card = picShareFactory(type, params);
  Modal.getInstance().over(() =>
    Modal.showWithContent(
      <VRNDialog visible hiedeHeader hideFooter content={card} clickMask={Modal.hidden} />,
      true,
    ),
  );
}
