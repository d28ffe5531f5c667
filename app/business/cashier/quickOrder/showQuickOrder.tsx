import { Modal } from '../../../base/common/components/VRNDialog/Modal';
import { type Layer, openLayer } from '../../../common/component/layers/layers';
import { releaseFocus } from '../../../common/component/layers/releaseFocus';
import type { CallerProps } from '../../../core/navigation/navigatorTool';
import { onBackKey } from '../../../platform/backKey';
import { deviceEvents } from '../../../platform/deviceEvents';
import { QuickOrderModal } from './QuickOrderModal';

let layer: Layer | undefined;
let stopListening: (() => void) | undefined;

/** The back key closes what lies over the sheet first. */
function goBack(): boolean {
  if (Modal.isHidden()) hideQuickOrder();
  else Modal.hidden();
  return true;
}

function hideQuickOrder(): void {
  stopListening?.();
  stopListening = undefined;
  layer?.close();
  layer = undefined;
}

/** Shows the quick order sheet over the page, below dialogs, waiting masks and messages. */
export function showQuickOrder(navigation: CallerProps['navigation']): void {
  hideQuickOrder();
  releaseFocus(true);
  const stopBackKey = onBackKey(goBack);
  // A logout takes the page below away, and the lines with it.
  const logout = deviceEvents.addListener('resetVrnStore', hideQuickOrder);
  stopListening = () => {
    stopBackKey();
    logout.remove();
  };
  layer = openLayer(
    'popup',
    <QuickOrderModal
      navigation={navigation}
      hideModal={hideQuickOrder}
      showModal={() => showQuickOrder(navigation)}
    />,
  );
}
