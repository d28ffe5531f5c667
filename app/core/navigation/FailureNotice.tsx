import { useEffect, useState } from 'react';
import { Notice } from '@/common/component/page/Notice';
import { network } from '@/platform/network';
import { ownFiles } from '@/platform/ownFiles';
import { isNotFetched, REPLACED } from '../missingCode';
import { useReconnection } from '../useReconnection';
import type { Failure } from './FailureBoundary';

interface UnfetchedNoticeProps extends Pick<Failure, 'retry'> {
  /** Nothing else is open in which somebody may have typed. */
  isAlone: boolean;
}

function UnfetchedNotice({ retry, isAlone }: UnfetchedNoticeProps) {
  const [isReplaced, setIsReplaced] = useState(false);
  useReconnection(retry);
  useEffect(() => {
    let hasLeft = false;
    void ownFiles.areReplaced().then((areReplaced) => {
      // By then he may type on another page.
      if (hasLeft) return;
      if (areReplaced && isAlone) ownFiles.reload();
      else setIsReplaced(areReplaced);
    });
    return () => {
      hasLeft = true;
    };
  }, [isAlone]);
  if (isReplaced) return <Notice text={REPLACED} button="重新打开" onPress={ownFiles.reload} />;
  const text = network.current() ? '网络异常,请稍后重试' : '网络未连接，请检查网络';
  return <Notice text={text} button="重试" onPress={retry} />;
}

/** Stands in the place of what failed to draw, and offers another try. */
export const FailureNotice = ({ error, retry, isAlone = false }: Failure & Partial<UnfetchedNoticeProps>) =>
  isNotFetched(error) ? (
    <UnfetchedNotice retry={retry} isAlone={isAlone} />
  ) : (
    <Notice text="页面出错了" button="重试" onPress={retry} />
  );
