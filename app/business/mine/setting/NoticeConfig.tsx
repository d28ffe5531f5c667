import { PageContainer } from '../../../common/component/page/PageContainer';

/** A page without content so far, which hosted pages may open. */
export const NoticeConfig = () => (
  <PageContainer title="新消息通知" showBottomLine leftItem={{ layout: 'back' }} />
);
