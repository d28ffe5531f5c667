import { useRef } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Carousel } from '../../../common/component/display/Carousel';
import { DimPressArea } from '../../../common/component/press/DimPressArea';
import { bs } from '../../../common/style/bs';
import { useAppSelector } from '../../../core/store/hooks';
import type { AdvertEntry } from '../../../login/state';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { useIsHomeShown } from '../parts/useIsHomeShown';
import { openHomeAdvert } from './openHomeAdvert';

const INTERVAL = 5000;

/** The adverts of the owner's home page, one after the other. */
export function HomeAdBanner({ navigation }: HomeBodyProps) {
  const adverts = useAppSelector(({ myReducer }) => myReducer.adList);
  const isHomeShown = useIsHomeShown(navigation);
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
