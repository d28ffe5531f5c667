import { useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { Text } from 'react-native';
import type { WebViewProps } from '../platform/webView/types';

/**
 * Stands in for `WebView` of `platform/webView`: hosted pages read as the backend writes them, and load again when the
 * app tells them to.
 */
export function HostedPage({ uri, ref, onLoadEnd }: WebViewProps) {
  const [text, setText] = useState('');
  const load = async (): Promise<boolean> => {
    const reply = await fetch(uri).catch(() => undefined);
    if (!reply?.headers.get('Content-Type')?.includes('html')) return false;
    setText((await reply.text()).replace(/<(script|style)[\s\S]*?<\/\1>|<[^>]*>|\s+/g, ' '));
    return true;
  };
  const open = useEffectEvent(async () => onLoadEnd?.(await load()));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page loads with its address
  useEffect(() => void open(), [uri]);
  useImperativeHandle(ref, () => ({ call: (name) => void (name === 'refresh' && load()), post: () => {} }));
  return <Text>{text}</Text>;
}
