/*
 * Puts the cards of a role into the common frame: the band holds the header and the credit total,
 * and the children follow below it. The one load serves twice, as the source of the total and,
 * whole, as the load that the frame is told of. A part given as overBand is drawn before the
 * children and pulled up onto the band, which then keeps room for it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import type { Maybe } from '@/core/api/types';
import { readFigure } from '@/core/figure';
import type { Operand } from '@/core/num';
import type { Load } from '@/core/useLoad';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { HomeCreditTotal } from '../parts/HomeCreditTotal';
import { HomeFrame } from '../parts/HomeFrame';
import { HomeHeader } from '../parts/HomeHeader';

interface RoleHomeProps extends HomeBodyProps {
  /**
   * Asks for no more than the field read here, so the shift figures fit as well as the sale
   * figures.
   */
  figures: Load<Maybe<{ totalCreditAmount?: Operand }>>;
  /** Counts the taps on the credit total. */
  creditEvent?: string;
  /** Lies over the lower edge of the dark band. */
  overBand?: ReactNode;
  hideCashButton?: boolean;
  children: ReactNode;
}

/** What the home pages of employees and suppliers have in common: the stall, and what its buyers owe. */
export const RoleHome = ({
  navigation,
  figures,
  creditEvent,
  overBand,
  hideCashButton,
  children,
}: RoleHomeProps) => (
  <HomeFrame
    navigation={navigation}
    band={
      <>
        <HomeHeader navigation={navigation} hideMessage />
        <View style={[styles.credit, !!overBand && styles.roomBelow]}>
          <HomeCreditTotal
            navigation={navigation}
            amount={readFigure(figures.data, ({ totalCreditAmount }) => totalCreditAmount)}
            rowEvent={creditEvent}
          />
        </View>
      </>
    }
    loads={[figures]}
    hideCashButton={hideCashButton}
  >
    {overBand && <View style={styles.overBand}>{overBand}</View>}
    {children}
  </HomeFrame>
);

/**
 * Used twice, and both uses must agree: the band grows by it below the total, and the part over
 * the band moves up by it. With 58 the padding is 58 + 16 = 74, of which 58 get covered and 16
 * stay free.
 */
const OVERLAP = 58;

/**
 * roomBelow comes after credit in the style array, so its 74 replaces the 24 that holds without a
 * part over the band.
 */
const styles = StyleSheet.create({
  credit: { ...bs.setPaddingHorizontal(24), ...bs.setPaddingTop(16), ...bs.setPaddingBottom(24) },
  roomBelow: bs.setPaddingBottom(OVERLAP + 16),
  overBand: { ...bs.setMarginTop(-OVERLAP), ...bs.setMarginBottom(24) },
});
