/*
 * Draws the page of the route `ImportSetting`, whose `titleName` serves both as the title and as
 * the end of the guide's text.
 */
import { PageContainer } from '@/common/component/page/PageContainer';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { getAppName } from '@/platform/brand';
import { isiOS } from '@/platform/flags';
import { PermissionGuideView } from './PermissionGuideView';

/** What the contacts are wanted for. */
export type GuideTitle = '导入买家' | '导入货主';

/**
 * Merges the route into the shared map of params, from which `ScreenProps` takes the type of
 * `route.params` by the route's name.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    ImportSetting: { titleName: GuideTitle };
  }
}

/**
 * The wording follows the platform: three lines on iOS, otherwise two, without `content3`.
 */
const getGuide = (titleName: GuideTitle) =>
  isiOS
    ? {
        content1: '请在设置-隐私-通讯录列表中',
        content2: `允许${getAppName()}访问通讯录权限，以正常使用`,
        content3: `通讯录${titleName}`,
      }
    : {
        content1: `请在设置-应用-${getAppName()}-权限中开启`,
        content2: `通讯录权限，以正常使用通讯录${titleName}`,
      };

/** Tells whoever has refused the contacts where to allow them. */
export function ImportSetting({ route }: ScreenProps<'ImportSetting'>) {
  const { titleName } = route.params;
  return (
    <PageContainer title={titleName} showBottomLine leftItem={{ layout: 'back' }}>
      <PermissionGuideView {...getGuide(titleName)} />
    </PageContainer>
  );
}
