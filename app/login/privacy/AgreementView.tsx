import { useState } from 'react';
import { View } from 'react-native';
import { Notice } from '@/common/component/page/Notice';
import { useReconnection } from '@/core/useReconnection';
import { WebView, type WebViewProps } from '@/platform/webView';

/** Shows an agreement. Where it can't be had, the system's own page would say so in English and for good. */
export function AgreementView({
  uri,
  style,
  shouldLoad,
}: Pick<WebViewProps, 'uri' | 'style' | 'shouldLoad'>) {
  const [hasFailed, setHasFailed] = useState(false);
  const loadAgain = () => setHasFailed(false);
  useReconnection(loadAgain);
  return hasFailed ? (
    <View style={style}>
      <Notice text="页面加载失败" button="重新加载" onPress={loadAgain} />
    </View>
  ) : (
    <WebView
      uri={uri}
      style={style}
      shouldLoad={shouldLoad}
      onLoadEnd={(hasLoaded) => setHasFailed(!hasLoaded)}
    />
  );
}
