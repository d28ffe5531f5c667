import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HybridWebView, type HybridWebViewProps } from './HybridWebView';

type ReloadedWebViewProps = Omit<HybridWebViewProps, 'ref' | 'hideLoading' | 'onLoadEnd'>;

/** For a hosted page that loads anew whenever its address changes: the one on show stays until the next is there. */
export function ReloadedWebView({ source, ...page }: ReloadedWebViewProps) {
  const [shown, setShown] = useState(source.uri);
  // The one that is still loading lies below the other.
  const pages = [...new Set([source.uri, shown])];
  return (
    <View style={styles.pages}>
      {pages.map((uri) => (
        <View key={uri} style={StyleSheet.absoluteFill}>
          <HybridWebView
            {...page}
            source={{ uri }}
            hideLoading={uri !== shown}
            onLoadEnd={() => {
              if (uri === source.uri) setShown(uri);
            }}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ pages: { flex: 1 } });
