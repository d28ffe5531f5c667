import { createSingleLayer } from '@/common/component/layers/createSingleLayer';
import { ToatContentView, type ToatContentViewProps } from './ToatContentView';

export { ToastType } from '@/core/ToastType';
export { ToatContentView } from './ToatContentView';

const SHOW_TIME = 3000;

const banner = createSingleLayer('banner');

function hidden(): void {
  banner.hide();
}

function showTip(
  type: ToatContentViewProps['type'],
  content: ToatContentViewProps['content'],
  callback?: ToatContentViewProps['callback'],
  extraData?: ToatContentViewProps['extraData'],
): void {
  banner.show(
    <ToatContentView type={type} content={content} callback={callback} extraData={extraData} hide={hidden} />,
    { lastsFor: SHOW_TIME },
  );
}

/** The banner at the top of the screen that tells how a transaction ended. There is at most one. */
export const VrnToast = {
  showTip,
  hidden,
  hiddenCacheShow: hidden,
  isHidden: () => !banner.isShown(),
};
