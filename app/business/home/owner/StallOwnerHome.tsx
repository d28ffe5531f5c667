import { useCallback, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { bs } from '../../../common/style/bs';
import { useAppDispatch, useAppSelector } from '../../../core/store/hooks';
import { configManager } from '../../../login/config/configManager';
import { getBusinessDetail } from '../../../login/homeActions';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { HomeClassesCard } from '../parts/HomeClassesCard';
import { HomeFrame } from '../parts/HomeFrame';
import { HomeHeader } from '../parts/HomeHeader';
import { HomeQuickEntry } from '../parts/HomeQuickEntry';
import { HomeSaleCreditCard } from '../parts/HomeSaleCreditCard';

/** The owner's home page, and that of everybody without a page of their own. */
export function StallOwnerHome({ navigation }: HomeBodyProps) {
  const dispatch = useAppDispatch();
  const hasShifts = useAppSelector(() => configManager.havConfig() && !configManager.getDisableHandAcc());
  const load = useCallback(() => dispatch(getBusinessDetail()), [dispatch]);
  useEffect(() => void load(), [load]);
  const band = (
    <>
      <HomeHeader navigation={navigation} />
      <HomeSaleCreditCard navigation={navigation} />
    </>
  );
  return (
    <HomeFrame navigation={navigation} band={band} reload={load}>
      <HomeQuickEntry navigation={navigation} style={styles.overBand} />
      {hasShifts && <HomeClassesCard navigation={navigation} />}
    </HomeFrame>
  );
}

const styles = StyleSheet.create({ overBand: { ...bs.setMarginTop(-58), ...bs.setMarginBottom(24) } });
