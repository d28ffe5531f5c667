import type { SyntheticEvent } from 'react';
import { View } from 'react-native';
import { useLatest } from '../../core/useLatest';
import type { WebViewProps } from './types';

export type { WebViewProps } from './types';

const frameStyle = { border: 0, width: '100%', height: '100%' } as const;

/** The page's document, or nothing when it comes from another host. */
function documentOf(frame: HTMLIFrameElement): Document | null {
  try {
    return frame.contentDocument;
  } catch {
    return null;
  }
}

export function WebView({ uri, style, onLoadEnd, shouldLoad }: WebViewProps) {
  const ask = useLatest(shouldLoad);

  const loaded = ({ currentTarget }: SyntheticEvent<HTMLIFrameElement>) => {
    const page = documentOf(currentTarget);
    page?.addEventListener('click', (event) => {
      const link = (event.target as Element | null)?.closest('a');
      if (link?.href && ask.current && !ask.current(link.href)) event.preventDefault();
    });
    // Keys go to the page that was clicked last, but the back key is the app's.
    page?.addEventListener('keydown', ({ key }) => {
      if (key === 'Escape') window.dispatchEvent(new KeyboardEvent('keydown', { key }));
    });
    onLoadEnd?.();
  };

  return (
    <View style={style}>
      <iframe title="page" src={uri} style={frameStyle} onLoad={loaded} />
    </View>
  );
}
