import { useImperativeHandle, useRef, useState } from 'react';
import { Linking } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import { callScript, handlerScript } from './pageScripts';
import type { WebViewProps } from './types';

export type { PageHandle, WebViewProps } from './types';

// Which addresses are loaded is decided below: the library would hand all others to the system, whoever asks.
const everyAddress = ['*'];
const isPage = (address: string) => /^(https?:|about:)/i.test(address);

export function WebView({
  uri,
  ref,
  style,
  onLoadEnd,
  shouldLoad,
  mayLeaveApp = () => true,
  onMessage,
  bounces,
}: WebViewProps) {
  const view = useRef<NativeWebView>(null);
  const hasFailed = useRef(false);
  // Before the first page there is nobody who could ask.
  const mayLeave = useRef(true);

  const [mark] = useState(() => Math.random().toString(36).slice(2));
  const script = onMessage && handlerScript(mark);

  useImperativeHandle(
    ref,
    () => ({
      call: (...call) => view.current?.injectJavaScript(callScript(...call)),
      post: (text) => view.current?.postMessage(text),
    }),
    [],
  );

  const isLoaded = (address: string): boolean => {
    if (isPage(address)) return shouldLoad?.(address) ?? true;
    // The address may hold what is nobody's business.
    if (mayLeave.current) Linking.openURL(address).catch(() => console.warn('No app opens the link'));
    return false;
  };

  return (
    <NativeWebView
      ref={view}
      source={{ uri }}
      style={style}
      bounces={bounces}
      overScrollMode="never"
      keyboardDisplayRequiresUserAction={false}
      originWhitelist={everyAddress}
      onShouldStartLoadWithRequest={({ url }) => isLoaded(url)}
      // A page that is on its way out still runs, so the next one can only take the right away.
      onLoadStart={({ nativeEvent }) => {
        mayLeave.current &&= mayLeaveApp(nativeEvent.url);
      }}
      onLoad={({ nativeEvent }) => {
        mayLeave.current = mayLeaveApp(nativeEvent.url);
        onLoadEnd?.(!hasFailed.current);
        hasFailed.current = false;
      }}
      onHttpError={() => {
        // The page that comes with the error counts as loaded in a moment.
        hasFailed.current = true;
      }}
      // Without this the library writes the address into the log, with everything in it.
      onError={() => onLoadEnd?.(false)}
      // The system ends pages when memory runs short, as while a photo is taken. Android can't load them again.
      onContentProcessDidTerminate={() => view.current?.reload()}
      onRenderProcessGone={() => onLoadEnd?.(false)}
      // Android has no such script before the first page has begun to load.
      injectedJavaScriptBeforeContentLoaded={script}
      injectedJavaScript={script}
      onMessage={
        onMessage &&
        (({ nativeEvent: { data, url } }) => {
          if (data.startsWith(mark)) onMessage(data.slice(mark.length), url);
        })
      }
    />
  );
}
