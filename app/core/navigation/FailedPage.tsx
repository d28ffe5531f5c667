import { PageContainer } from '../../common/component/page/PageContainer';
import { Notice } from './Notice';
import type { PageProps } from './pageProps';

interface Props extends PageProps {
  /** The page stood on the screen before it failed. */
  wasDrawn: boolean;
  onRetry: () => void;
}

/** Stands in the place of a page that failed to draw. */
export function FailedPage({ navigation, wasDrawn, onRetry }: Props) {
  const notice = navigation.canGoBack() ? (
    <Notice text="页面出错了" button="返回" onPress={() => navigation.goBack()} />
  ) : (
    <Notice text="页面出错了" button="重试" onPress={onRetry} />
  );
  // A page's frame takes the page off the page stack when it goes. Where the page had one, that has happened already.
  return wasDrawn ? notice : <PageContainer hideHeader>{notice}</PageContainer>;
}
