import { createSingleLayer } from '@/common/component/layers/createSingleLayer';
import type { CallerProps } from '@/core/navigation/navigatorTool';
import { QuickOrderModal } from './QuickOrderModal';

const sheet = createSingleLayer('sheet');

/** Shows the quick order sheet over the page, below dialogs, waiting masks and messages. */
export function showQuickOrder(navigation: CallerProps['navigation']): void {
  sheet.show(
    <QuickOrderModal
      navigation={navigation}
      hideModal={sheet.hide}
      showModal={() => showQuickOrder(navigation)}
    />,
  );
}
