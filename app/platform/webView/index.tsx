import { useImperativeHandle, useRef, useState } from 'react';
import { Linking } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import { originOf } from '@/core/originOf';
import { isiOS } from '../flags';
import { callScript, handlerScript, type Marks, postScript } from './pageScripts';
import type { WebViewProps } from './types';

export type { PageHandle, WebViewProps } from './types';

// Which addresses are loaded is decided below: the library would hand all others to the system, whoever asks.
const everyAddress = ['*'];
const messageTarget = isiOS ? 'window' : 'document';
const createMark = () => Math.random().toString(36).slice(2);
const isPage = (address: string) => /^(https?:|about:)/i.test(address);

export function WebView({
  uri,
  ref,
  style,
  onLoadEnd,
  shouldLoad,
  ownOrigins,
  onOwnPage,
  onMessage,
  bounces,
}: WebViewProps) {
  const view = useRef<NativeWebView>(null);
  const hasFailed = useRef(false);
  // Before the first page there is nobody who could ask for anything.
  const isOwnShown = useRef(true);
  const isOwn = (address: string) => !ownOrigins || ownOrigins.includes(originOf(address) ?? '');

  const [marks] = useState((): Marks => ({ own: createMark(), foreign: createMark() }));
  const script = onMessage && handlerScript(marks, ownOrigins);

  useImperativeHandle(
    ref,
    () => ({
      call: (...call) => view.current?.injectJavaScript(callScript(...call)),
      post: (text, origins) => view.current?.injectJavaScript(postScript(messageTarget, text, origins)),
    }),
    [],
  );

  const isLoaded = (address: string): boolean => {
    if (isPage(address)) return shouldLoad?.(address) ?? true;
    // The address may hold what is nobody's business.
    if (isOwnShown.current) Linking.openURL(address).catch(() => console.warn('No app opens the link'));
    return false;
  };
  const endLoad = (hasLoaded: boolean) => {
    onOwnPage?.(hasLoaded && isOwnShown.current);
    onLoadEnd?.(hasLoaded);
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
      // A page that is on its way out still runs, so the next one can only take its rights away.
      onLoadStart={({ nativeEvent }) => {
        if (isOwn(nativeEvent.url)) return;
        isOwnShown.current = false;
        onOwnPage?.(false);
      }}
      onLoad={({ nativeEvent }) => {
        isOwnShown.current = isOwn(nativeEvent.url);
        endLoad(!hasFailed.current);
        hasFailed.current = false;
      }}
      onHttpError={() => {
        // The page that comes with the error counts as loaded in a moment.
        hasFailed.current = true;
      }}
      // Without this the library writes the address into the log, with everything in it.
      onError={() => endLoad(false)}
      // The system ends pages when memory runs short, as while a photo is taken. Android can't load them again.
      onContentProcessDidTerminate={() => view.current?.reload()}
      onRenderProcessGone={() => endLoad(false)}
      // Android has no such script before the first page has begun to load.
      injectedJavaScriptBeforeContentLoaded={script}
      injectedJavaScript={script}
      onMessage={
        onMessage &&
        (({ nativeEvent: { data, url } }) => {
          if (data.startsWith(marks.own)) onMessage(data.slice(marks.own.length), url);
          else if (data.startsWith(marks.foreign)) onMessage(data.slice(marks.foreign.length), '');
        })
      }
    />
  );
}
