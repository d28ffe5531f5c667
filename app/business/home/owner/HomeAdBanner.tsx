/*
 * Shows the adverts in the store as a carousel and opens the one that is tapped. The list comes
 * from the store once it is there and is then noted on the device; until then the noted list of
 * the same stall is shown. Taps go through a guard to openHomeAdvert, which asks isHomeShown
 * before it leads away.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Carousel } from '@/common/component/display/Carousel';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { useAppSelector } from '@/core/store/hooks';
import type { AdvertEntry } from '@/login/state';
import { UserInfoManager } from '@/login/UserInfoManager';
import { notes } from '@/platform/notes';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { useIsHomeShown } from '../parts/useIsHomeShown';
import { openHomeAdvert } from './openHomeAdvert';

const INTERVAL = 5000;

/**
 * Kept apart by stall, so one stall doesn't start with the adverts of another.
 */
const noteKey = () => `HomeAdverts-${UserInfoManager.getInstance().getStallId()}`;

/** Those of the last time stand in until the new ones come, which would push the page down under a finger. */
function useAdverts() {
  const listed = useAppSelector(({ myReducer }) => myReducer.adList);
  // Read once, at the first render; later writes to the note don't change what this holds.
  const [lastOnes] = useState(() => notes.getRecord<AdvertEntry[]>(noteKey()));
  useEffect(() => {
    // An empty list is noted too, so adverts that were withdrawn don't come back at the next
    // start.
    if (listed) notes.setRecord(noteKey(), listed);
  }, [listed]);
  // An empty list counts as an answer and wins over the noted one; the banner then disappears.
  return listed ?? lastOnes;
}

/** The adverts of the owner's home page, one after the other. */
export function HomeAdBanner({ navigation }: HomeBodyProps) {
  const adverts = useAdverts();
  const isHomeShown = useIsHomeShown(navigation);
  // A ref changes at once, so a second tap before the next render already finds it set. State
  // would still show the old value.
  const isOpening = useRef(false);
  const open = async (advert: AdvertEntry) => {
    if (isOpening.current) return;
    isOpening.current = true;
    await openHomeAdvert(advert, { navigation }, isHomeShown);
    isOpening.current = false;
  };
  if (!adverts?.length) return null;
  return (
    <Carousel
      items={adverts}
      interval={INTERVAL}
      style={styles.frame}
      renderItem={(advert) => (
        <DimPressArea
          accessibilityRole="button"
          accessibilityLabel={advert.name || '广告'}
          style={styles.slide}
          onPress={() => void open(advert)}
        >
          <Image source={{ uri: advert.imgUrl ?? '' }} resizeMode="stretch" style={styles.slide} />
        </DimPressArea>
      )}
    />
  );
}

const styles = StyleSheet.create({
  frame: {
    ...bs.setHeight(102),
    ...bs.setMarginHorizontal(16),
    ...bs.setMarginBottom(24),
    ...bs.setBorderRadius(16),
  },
  slide: { flex: 1 },
});
