import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageContainer } from '@/common/component/page/PageContainer';
import { color } from '@/common/style/color';
import type { PageProps } from './pageProps';

/** So short a wait needs no sign, in ms. */
const UNNOTICED = 300;

/** Stands in the place of a page whose code is still on its way. */
export function LateScreen({ navigation }: PageProps) {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), UNNOTICED);
    return () => clearTimeout(timer);
  }, []);
  if (!isLong) return <View style={styles.blank} />;
  const canGoBack = navigation.canGoBack();
  return <PageContainer hideHeader={!canGoBack} leftItem={canGoBack ? { layout: 'back' } : null} loading />;
}

const styles = StyleSheet.create({ blank: { flex: 1, backgroundColor: color.background_page_common } });
