import { Notice } from '../../common/component/page/Notice';
import { PageContainer } from '../../common/component/page/PageContainer';
import type { PageProps } from './pageProps';

interface Props extends PageProps {
  onRetry: () => void;
}

/** Stands in the place of a page that failed to draw. */
export function FailedPage({ navigation, onRetry }: Props) {
  const notice = navigation.canGoBack() ? (
    <Notice text="页面出错了" button="返回" onPress={() => navigation.goBack()} />
  ) : (
    <Notice text="页面出错了" button="重试" onPress={onRetry} />
  );
  return <PageContainer hideHeader>{notice}</PageContainer>;
}
