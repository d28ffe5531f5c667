/*
 * Opens an advert's page in a dialog layer and decides which way of closing it is offered at each
 * stage. While the page loads, a mask over it closes the layer at a tap. Afterwards an own page
 * closes itself by a message, and a foreign one gets a button. A failed load closes the layer and
 * leaves a toast.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { openLayer } from '@/common/component/layers/layers';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { MaskPressArea } from '@/common/component/press/MaskPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';
import type { CallerProps } from '@/core/navigation/navigatorTool';
import { isiOS } from '@/platform/flags';
import { HybridWebView } from '../HybridWebView';
import { getPublicWebAddress } from '../publicWeb/getPublicWebAddress';

interface AdvertPageProps {
  uri: string;
  navigation: CallerProps['navigation'];
  close: () => void;
}

function AdvertPage({ uri, navigation, close }: AdvertPageProps) {
  const [hasLoaded, setHasLoaded] = useState(false);
  // Starts false and follows the web view's reports, also after loading, since a page can lead on
  // to a foreign one.
  const [hasOwnPage, setHasOwnPage] = useState(false);
  // On failure the layer goes at once, and with it the web view's own offer of another try; the
  // toast tells what happened.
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
        onOwnPage={setHasOwnPage}
        onMessage={(name) => {
          // Common messages such as `goBack` are answered by the web view before this, and
          // messages from foreign pages don't get here.
          if (name === 'closeModal') close();
        }}
      />
      {/* The way to close it comes with the page, but for a foreign one. */}
      {!hasLoaded && <MaskPressArea style={StyleSheet.absoluteFill} onPress={close} />}
      {hasLoaded && !hasOwnPage && (
        <DimPressArea
          accessibilityRole="button"
          accessibilityLabel="关闭"
          style={styles.close}
          onPress={close}
        >
          <Image source={img.iconCloseWhite} style={styles.cross} />
        </DimPressArea>
      )}
    </View>
  );
}

/** Shows an advert's page above all screens, until the page or the back key closes it. */
export function openAdvert(pageUrl: string, navigation: CallerProps['navigation']): void {
  // The layer is opened empty because the page needs its `close`, which exists only once the layer
  // does.
  const layer = openLayer('dialog', null);
  const uri = getPublicWebAddress(pageUrl);
  layer.update(<AdvertPage uri={uri} navigation={navigation} close={layer.close} />);
}

/**
 * The close button is a circle: its radius of 44 is half of its width and height of 88.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, paddingTop: isiOS ? 50 : 0, backgroundColor: color.background_modal },
  page: { backgroundColor: 'transparent' },
  close: {
    ...bs.columnCenterC,
    ...bs.setWidth(88),
    ...bs.setHeight(88),
    ...bs.setBorderRadius(44),
    position: 'absolute',
    top: safeArea.top + 8,
    right: 8,
    backgroundColor: color.background_modal,
  },
  cross: { ...bs.setWidth(40), ...bs.setHeight(40) },
});
