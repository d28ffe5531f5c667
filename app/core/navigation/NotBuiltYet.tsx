import { Notice } from '../../common/component/page/Notice';
import { PageContainer } from '../../common/component/page/PageContainer';
import { navigatorTool } from './navigatorTool';
import type { PageProps } from './pageProps';
import { loginRoutes, routes } from './routes';

const titles: Readonly<Record<string, { analyticTitle: string }>> = { ...routes, ...loginRoutes };

/** Stands for every route whose screen the app doesn't have. */
export function NotBuiltYet(props: PageProps) {
  const { navigation, route } = props;
  const back = navigation.canGoBack() ? () => navigatorTool.setProps(props).pop() : undefined;
  return (
    <PageContainer
      title={titles[route.name]?.analyticTitle.replace(/页面$/, '')}
      leftItem={back && { layout: 'back', onPress: back }}
    >
      <Notice text="该功能暂未开放" button={back && '返回'} onPress={back} />
    </PageContainer>
  );
}
