import type { ApiFailure } from '@/core/http/ApiResult';
import { Notice, type NoticeProps } from './Notice';

interface RefusalNoticeProps extends Pick<NoticeProps, 'style'> {
  refusal: ApiFailure;
  load: () => void;
}

/** Fills the place of what a load didn't bring: says why, and offers another try. */
export const RefusalNotice = ({ refusal, load, style }: RefusalNoticeProps) => (
  <Notice text={refusal.msg || '加载失败'} button="重新刷新" onPress={load} style={style} />
);
