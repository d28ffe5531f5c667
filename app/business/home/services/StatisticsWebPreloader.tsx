import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { envBaseUrls } from '@/core/http/envBaseUrls';
import { FetchedPart, LazyPart } from '@/core/navigation/FetchedPart';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { useIsHomeShown } from '../parts/useIsHomeShown';

const webView = new LazyPart(async () => (await import('@/web/HybridWebView')).HybridWebView);

/** By then the home page has its figures. */
const DELAY = 3000;

/** Keeps the index page of the statistics loaded, so that the pages after it open faster. Nobody sees it. */
export function StatisticsWebPreloader({ navigation }: HomeBodyProps) {
  const [isLoaded, setIsLoaded] = useState(false);
  const isHomeShown = useIsHomeShown(navigation);
  const [uri] = useState(() => `${envBaseUrls.getStatisticsH5Host()}app-index?t=t`);
  // Never while somebody takes an order.
  const loadWhenIdle = useEffectEvent(() => setIsLoaded(isHomeShown()));
  useEffect(() => {
    if (isLoaded) return;
    const timer = setInterval(() => loadWhenIdle(), DELAY);
    return () => clearInterval(timer);
  }, [isLoaded]);
  if (!isLoaded) return null;
  return (
    <View aria-hidden pointerEvents="none" style={styles.hidden}>
      <FetchedPart
        part={webView}
        props={{
          source: { uri },
          listenerConfigurationChange: true,
          isUnseen: true,
          followsBooks: false,
          bounces: false,
          style: styles.page,
          navigation,
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  hidden: { height: 0, overflow: 'hidden' },
  page: { position: 'absolute', right: 0, left: 0, height: 1 },
});
