import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from './types';

export type { WebViewProps } from './types';

export function WebView({ uri, style, onLoadEnd, shouldLoad }: WebViewProps) {
  return (
    <NativeWebView
      source={{ uri }}
      style={style}
      onLoadEnd={onLoadEnd}
      onShouldStartLoadWithRequest={shouldLoad && ((request) => shouldLoad(request.url))}
    />
  );
}
