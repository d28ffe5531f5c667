import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePageLoad } from '@/core/navigation/OpenPage';
import { useReconnection } from '@/core/useReconnection';
import { HybridWebView, type HybridWebViewProps } from './HybridWebView';

interface ReloadedWebViewProps extends Omit<HybridWebViewProps, 'ref' | 'followsBooks' | 'onLoadEnd'> {
  /** Gives the page another address, once it is back on show and something has been booked meanwhile. */
  renew: () => void;
}

/** For a hosted page that loads anew whenever its address changes: the one on show stays until the next is there. */
export function ReloadedWebView({ source, renew, ...page }: ReloadedWebViewProps) {
  const [shown, setShown] = useState(source.uri);
  const onPage = usePageLoad(renew);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page loads with each new address
  useLayoutEffect(() => onPage.begin(), [onPage, source.uri]);
  useReconnection(() => {
    if (onPage.isOutdated) renew();
  });
  // The one that is still loading lies below the other.
  const pages = [...new Set([source.uri, shown])];
  return (
    <View style={styles.pages}>
      {pages.map((uri) => (
        <View key={uri} style={StyleSheet.absoluteFill}>
          <HybridWebView
            {...page}
            source={{ uri }}
            followsBooks={false}
            isUnseen={uri !== shown}
            onLoadEnd={(hasLoaded) => {
              if (uri !== source.uri) return;
              const isKept = !hasLoaded && uri !== shown;
              onPage.end(isKept);
              if (!isKept) setShown(uri);
            }}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ pages: { flex: 1 } });
