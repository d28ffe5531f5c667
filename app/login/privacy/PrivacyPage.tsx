/*
 * Shows the agreement at the address in the route's params, under the title given there; loading
 * and trying again are left to AgreementView.
 */
import { StyleSheet } from 'react-native';
import { PageContainer } from '@/common/component/page/PageContainer';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { AgreementView } from './AgreementView';

/**
 * Merged into the shared route map, from which ScreenProps<'Privacy'> takes its params.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    Privacy: { title: string; webUrl: string };
  }
}

/** One agreement on a page of its own. */
export function PrivacyPage(props: ScreenProps<'Privacy'>) {
  const { title, webUrl } = props.route.params;
  return (
    <PageContainer title={title} showBottomLine leftItem={{ layout: 'back' }}>
      <AgreementView uri={webUrl} style={styles.page} />
    </PageContainer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
