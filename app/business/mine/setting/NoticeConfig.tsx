import { PageContainer } from '../../../common/component/page/PageContainer';
import { navigatorTool } from '../../../core/navigation/navigatorTool';
import type { PageProps } from '../../../core/navigation/pageProps';

/** A page without content so far, which hosted pages may open. */
export const NoticeConfig = (props: PageProps) => (
  <PageContainer
    title="新消息通知"
    showBottomLine
    leftItem={{ layout: 'back', onPress: () => navigatorTool.setProps(props).pop() }}
  />
);
