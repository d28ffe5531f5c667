import { type Layer, openLayer } from '../../../../common/component/layers/layers';
import { ToatContentView, type ToatContentViewProps } from './ToatContentView';

export { ToastType } from '../../../../core/ToastType';
export { ToatContentView } from './ToatContentView';

const SHOW_TIME = 3000;

let banner: Layer | null = null;
let hideTimer: ReturnType<typeof setTimeout> | undefined;

function hidden(): void {
  clearTimeout(hideTimer);
  banner?.close();
  banner = null;
}

function showTip(
  type: ToatContentViewProps['type'],
  content: ToatContentViewProps['content'],
  callback?: ToatContentViewProps['callback'],
  extraData?: ToatContentViewProps['extraData'],
): void {
  hidden();
  banner = openLayer(
    'banner',
    <ToatContentView type={type} content={content} callback={callback} extraData={extraData} hide={hidden} />,
  );
  hideTimer = setTimeout(hidden, SHOW_TIME);
}

/** The banner at the top of the screen that tells how a transaction ended. There is at most one. */
export const VrnToast = {
  showTip,
  hidden,
  hiddenCacheShow: hidden,
  isHidden: () => banner === null,
};
