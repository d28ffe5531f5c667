import { PageContainer } from '@/common/component/page/PageContainer';

/** A page without content, which hosted pages may open. */
export const NoticeConfig = () => (
  <PageContainer title="新消息通知" showBottomLine leftItem={{ layout: 'back' }} />
);
