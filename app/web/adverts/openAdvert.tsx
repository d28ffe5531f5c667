import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toast } from '../../base/common/components/VRNToast/Toast';
import { openLayer } from '../../common/component/layers/layers';
import { MaskPressArea } from '../../common/component/press/MaskPressArea';
import { color } from '../../common/style/color';
import { isiOS } from '../../platform/flags';
import { HybridWebView } from '../HybridWebView';
import type { HostNavigation } from '../popPage';
import { getPublicWebAddress } from '../publicWeb/getPublicWebAddress';

interface AdvertPageProps {
  uri: string;
  navigation: HostNavigation;
  close: () => void;
}

function AdvertPage({ uri, navigation, close }: AdvertPageProps) {
  const [hasLoaded, setHasLoaded] = useState(false);
  const endLoad = (isThere: boolean) => {
    setHasLoaded(isThere);
    if (isThere) return;
    close();
    Toast.show('页面加载失败');
  };
  return (
    <View style={styles.layer}>
      <HybridWebView
        source={{ uri }}
        style={styles.page}
        navigation={navigation}
        onLoadEnd={endLoad}
        onMessage={(name) => {
          if (name === 'closeModal') close();
        }}
      />
      {/* The way to close it comes with the page. */}
      {!hasLoaded && <MaskPressArea style={StyleSheet.absoluteFill} onPress={close} />}
    </View>
  );
}

/** Shows an advert's page above all screens, until the page or the back key closes it. */
export function openAdvert(pageUrl: string, navigation: HostNavigation): void {
  const layer = openLayer('dialog', null);
  const uri = getPublicWebAddress(pageUrl);
  layer.update(<AdvertPage uri={uri} navigation={navigation} close={layer.close} />);
}

const styles = StyleSheet.create({
  layer: { flex: 1, paddingTop: isiOS ? 50 : 0, backgroundColor: color.background_modal },
  page: { backgroundColor: 'transparent' },
});
