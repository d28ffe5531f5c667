import { Notice } from '@/common/component/page/Notice';
import { PageContainer } from '@/common/component/page/PageContainer';
import { isNotFetched } from '../missingCode';
import type { Failure } from './FailureBoundary';
import { FailureNotice } from './FailureNotice';
import { pagesFrom } from './pageEntries';
import type { PageProps } from './pageProps';

/** Stands in the place of a page that failed to draw. */
export function FailedPage({ navigation, route, error, retry }: PageProps & Failure) {
  const goBack = navigation.canGoBack() ? () => navigation.goBack() : undefined;
  if (goBack && !isNotFetched(error)) {
    return (
      <PageContainer hideHeader>
        <Notice text="页面出错了" button="返回" onPress={goBack} />
      </PageContainer>
    );
  }
  return (
    <PageContainer hideHeader={!goBack} leftItem={goBack && { layout: 'back', onPress: goBack }}>
      <FailureNotice error={error} retry={retry} isAlone={!!goBack && pagesFrom(route.key).length === 1} />
    </PageContainer>
  );
}
