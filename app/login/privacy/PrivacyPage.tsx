import { StyleSheet } from 'react-native';
import { PageContainer } from '../../common/component/page/PageContainer';
import { navigatorTool } from '../../core/navigation/navigatorTool';
import type { PageProps } from '../../core/navigation/pageProps';
import { WebView } from '../../platform/webView';

/** One agreement on a page of its own. */
export function PrivacyPage(props: PageProps<{ title: string; webUrl: string }>) {
  const { title = '', webUrl = '' } = props.route.params ?? {};
  return (
    <PageContainer
      title={title}
      showBottomLine
      leftItem={{ layout: 'back', onPress: () => navigatorTool.setProps(props).pop() }}
    >
      <WebView uri={webUrl} style={styles.page} />
    </PageContainer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
