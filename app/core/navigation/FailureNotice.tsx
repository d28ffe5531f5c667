import { Notice } from '@/common/component/page/Notice';
import { network } from '@/platform/network';
import { useReconnection } from '../useReconnection';
import type { Failure } from './FailureBoundary';

/** Browsers fetch the code of a page when it is first opened. This is how the build tool's loader calls a failure. */
export const isNotFetched = (error: unknown): boolean =>
  error instanceof Error && error.name === 'AsyncRequireError';

function UnfetchedNotice({ retry }: Pick<Failure, 'retry'>) {
  useReconnection(retry);
  const text = network.current() ? '网络异常,请稍后重试' : '网络未连接，请检查网络';
  return <Notice text={text} button="重试" onPress={retry} />;
}

/** Stands in the place of what failed to draw, and offers another try. */
export const FailureNotice = ({ error, retry }: Failure) =>
  isNotFetched(error) ? (
    <UnfetchedNotice retry={retry} />
  ) : (
    <Notice text="页面出错了" button="重试" onPress={retry} />
  );
