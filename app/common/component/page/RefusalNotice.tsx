import type { ApiFailure } from '../../../core/http/ApiResult';
import { Notice } from './Notice';

interface RefusalNoticeProps {
  refusal: ApiFailure;
  load: () => void;
}

/** Fills the place of what a load didn't bring: says why, and offers another try. */
export const RefusalNotice = ({ refusal, load }: RefusalNoticeProps) => (
  <Notice text={refusal.msg || '加载失败'} button="重新刷新" onPress={load} />
);
