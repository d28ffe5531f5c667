import { Image, StyleSheet, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { Loading } from '@/common/component/loading.screen/Loading';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { configManager } from '@/login/config/configManager';
import { Permission } from '@/login/permissions/permissionKeys';
import { ownFiles } from '@/platform/ownFiles';
import type { HomeBodyProps } from './HomeBodyProps';
import { useIsHomeShown } from './useIsHomeShown';
import { usePermission } from './usePermission';

/** So short a wait needs no sign, in ms. */
const UNNOTICED = 300;

/** The way to the counter, which floats over the foot of every home page. */
export function HomeCashButton({ navigation }: HomeBodyProps) {
  const dispatch = useAppDispatch();
  const isAllowed = usePermission(Permission.PERMISSION_HOME_CASH);
  const hasConfig = useAppSelector(() => configManager.havConfig());
  const isHomeShown = useIsHomeShown(navigation);
  if (!isAllowed || !hasConfig) return null;

  const goCashHomePage = async () => {
    let endWait = () => {};
    const sign = setTimeout(() => {
      endWait = Loading.waiting();
    }, UNNOTICED);
    try {
      // The cart comes with the counter, not with the home page.
      const { goToCounter } = await import('@/business/cashier/home/goToCounter');
      // The person may have gone on meanwhile, or pressed twice: a cart that is open elsewhere stays.
      if (!isHomeShown()) return;
      dispatch(goToCounter({ navigation }));
    } catch (error) {
      console.warn('The counter could not be fetched', error);
      // Nobody has typed anything here.
      if ((await ownFiles.areReplaced()) && isHomeShown()) ownFiles.reload();
      else Toast.show('网络异常,请稍后重试');
    } finally {
      clearTimeout(sign);
      endWait();
    }
  };
  return (
    <View pointerEvents="box-none" style={styles.place}>
      <DimPressArea
        accessibilityRole="button"
        accessibilityLabel="开单"
        analyticTitle="homeContentDrawBill"
        activeOpacity={1}
        onPress={goCashHomePage}
      >
        <Image source={img.homeCashButton} style={styles.picture} />
      </DimPressArea>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { ...bs.setBottom(36), position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  picture: bs.setRectangleImageStyle(252, 130),
});
