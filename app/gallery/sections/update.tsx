/*
 * Opens the update dialog in a gallery, either as an offer with twenty lines of notes or as a
 * forced update with a one-line text.
 */
import { useState } from 'react';
import { BottomButton } from '@/common/component/button/VRNButton';
import { UpdateVersionDialog } from '@/login/update/UpdateVersionDialog';
import { Specimen } from '../Specimen';

export const title = 'Update';

const notes = Array.from({ length: 20 }, (_, index) => `${index + 1}. 开单更快，购物车支持改价`).join('\n');

export function Component() {
  // One value holds both whether the dialog is open and of which kind it is, so closing it also
  // ends `force`.
  const [shown, setShown] = useState<'free' | 'forced'>();
  const close = () => setShown(undefined);
  return (
    <Specimen name="UpdateVersionDialog">
      <BottomButton title="Offer" onPress={() => setShown('free')} />
      <BottomButton title="Force" onPress={() => setShown('forced')} />
      <UpdateVersionDialog
        visible={!!shown}
        force={shown === 'forced'}
        version="V1.2.0"
        content={shown === 'forced' ? '修复若干问题' : notes}
        pressConfirm={close}
        pressCancel={close}
      />
    </Specimen>
  );
}
