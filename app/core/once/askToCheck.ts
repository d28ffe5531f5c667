import { Modal } from '@/base/common/components/VRNDialog/Modal';

/**
 * Tells the cashier what the books hold otherwise than he has entered it. Several things may differ at once: each notice
 * lies over the one before, which would be gone otherwise.
 */
export const askToCheck = (message: string): void =>
  void Modal.getInstance().over(() => Modal.showTip({ message }));
