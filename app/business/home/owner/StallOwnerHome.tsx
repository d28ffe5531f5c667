/*
 * Puts together the owner's home page inside HomeFrame: a band with header and sale credit, the
 * quick entry, and the remaining cards within Later. It loads the figures of the stall through
 * useStallFigures and hands the result to the frame, while the panel and the chart read what was
 * loaded from the store.
 */
import { StyleSheet } from 'react-native';
import { RiskBuyerCard } from '@/business/buyer/creditList/RiskBuyerCard';
import { bs } from '@/common/style/bs';
import { useAppSelector } from '@/core/store/hooks';
import { configManager } from '@/login/config/configManager';
import { useStallFigures } from '../homeFigures';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { HomeClassesCard } from '../parts/HomeClassesCard';
import { HomeFrame } from '../parts/HomeFrame';
import { HomeHeader } from '../parts/HomeHeader';
import { HomeQuickEntry } from '../parts/HomeQuickEntry';
import { HomeSaleCreditCard } from '../parts/HomeSaleCreditCard';
import { Later } from '../parts/Later';
import { HomeAdBanner } from './HomeAdBanner';
import { HomeBusinessPanel } from './HomeBusinessPanel';
import { IncomeTrendChart } from './IncomeTrendChart';

/**
 * The trend the page starts with. It has to match the type of the first tab in IncomeTrendChart.
 */
const FACE_AMOUNTS = 1;

/** The owner's home page, and that of everybody without a page of their own. */
export function StallOwnerHome({ navigation }: HomeBodyProps) {
  // The selector reads configManager instead of the state it is given. It still runs again when
  // the store changes, and the page renders anew if the answer differs. Asking havConfig() first
  // keeps the shifts card away until there is a configuration to judge by.
  const hasShifts = useAppSelector(() => configManager.havConfig() && !configManager.getDisableHandAcc());
  const loads = useStallFigures(FACE_AMOUNTS);
  const band = (
    <>
      <HomeHeader navigation={navigation} />
      <HomeSaleCreditCard navigation={navigation} />
    </>
  );
  return (
    <HomeFrame navigation={navigation} band={band} loads={loads}>
      <HomeQuickEntry navigation={navigation} style={styles.overBand} />
      <Later>
        <HomeAdBanner navigation={navigation} />
        <HomeBusinessPanel navigation={navigation} />
        <RiskBuyerCard navigation={navigation} />
        {hasShifts && <HomeClassesCard navigation={navigation} />}
        <IncomeTrendChart />
      </Later>
    </HomeFrame>
  );
}

/**
 * The negative margin draws the quick entry up over the lower edge of the band.
 */
const styles = StyleSheet.create({ overBand: { ...bs.setMarginTop(-58), ...bs.setMarginBottom(24) } });
