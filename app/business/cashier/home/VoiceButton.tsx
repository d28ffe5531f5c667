import { useEffect } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { explainMissingCode } from '@/core/missingCode';
import type { CallerProps } from '@/core/navigation/navigatorTool';
import { watchPage } from '@/core/navigation/pageEntries';

const loadQuickOrder = () => import('../quickOrder/showQuickOrder');
/** The home itself comes first. */
const LOAD_DELAY = 1500;

/** Opens the order by voice or text. */
export function VoiceButton({ navigation }: { navigation: CallerProps['navigation'] }) {
  useEffect(() => {
    // One that can't be had now is asked for again by the press.
    const timer = setTimeout(() => loadQuickOrder().catch(() => undefined), LOAD_DELAY);
    return () => clearTimeout(timer);
  }, []);
  const open = async () => {
    const isOnShow = watchPage();
    try {
      const { showQuickOrder } = await loadQuickOrder();
      // On a slow line its code may come when somebody is typing a weight already.
      if (isOnShow()) showQuickOrder(navigation);
    } catch (error) {
      Toast.show(await explainMissingCode(error, '语音开单加载失败，请检查网络'));
    }
  };
  return (
    <DimPressArea
      accessibilityRole="button"
      accessibilityLabel="语音开单"
      style={styles.button}
      onPress={open}
    >
      <Image source={img.speakToOrderImg} resizeMode="contain" style={styles.image} />
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  button: { ...bs.setRectangleImageStyle(96, 86), ...bs.rowCenterC },
  image: bs.setSquareImageStyle(80),
});
