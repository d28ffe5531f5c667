/*
 * Frames the about content with a title bar that names the app, and hands its page props on for
 * further navigation.
 */
import { PageContainer } from '@/common/component/page/PageContainer';
import type { PageProps } from '@/core/navigation/pageProps';
import { getAppName } from '@/platform/brand';
import { AboutContent } from './AboutContent';

/**
 * Adds the route to the shared table of parameters; it needs none.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    About: object;
  }
}

export const About = (props: PageProps) => (
  <PageContainer title={`关于${getAppName()}`} showBottomLine leftItem={{ layout: 'back' }}>
    <AboutContent page={props} />
  </PageContainer>
);
