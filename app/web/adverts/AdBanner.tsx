/*
 * Loads the list of adverts when mounted and draws it as a carousel, or as the owner's invitation
 * alone. A press and the calls through the ref meet in one function, which counts the usage event
 * and then opens the page in a layer above the screens. The list lives in this component, and
 * looking up an advert by its address depends on it having arrived.
 */
import {
  type ComponentType,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useState,
} from 'react';
import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Carousel } from '@/common/component/display/Carousel';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import type { Advert } from '@/core/api/statisticsApi';
import type { CallerProps } from '@/core/navigation/navigatorTool';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { openAdvert } from './openAdvert';

export interface AdBannerHandle {
  getAdList(): Promise<void>;
  goToAd(advert: Partial<Advert>): void;
  /** Only if the backend lists such an advert. */
  showAd(pageUrl: string): void;
  /**
   * Bypasses the list; without an address nothing happens.
   */
  showAdWithUrl(pageUrl?: string): void;
}

export interface AdBannerProps {
  ref?: Ref<AdBannerHandle>;
  /** Shows no adverts, but opens their pages. */
  empty?: boolean;
  /**
   * Leaves the list empty until the owner calls `getAdList`. It is read at mounting, so a later
   * change starts no request.
   */
  noRequest?: boolean;
  /** Stands for the invitation alone. */
  selfCom?: ComponentType<{ onADPress: () => void }>;
  /** Usage event of the invitation. */
  umType?: string;
  style?: StyleProp<ViewStyle>;
  navigation: CallerProps['navigation'];
}

const INVITATION = 'app-home-ad';
const INTERVAL = 5000;

/**
 * The invitation is handled before this is called, as its event can be set by the owner.
 * `sale?id=3` becomes `homeAd-sale?id=3`.
 */
const eventOf = (pageUrl: string) =>
  pageUrl === 'app-home-ad-loan' ? 'inviteBuyerLoanHome' : `homeAd-${pageUrl}`;

/** The stall's adverts. */
export function AdBanner({
  ref,
  empty = false,
  noRequest = false,
  selfCom: Invitation,
  umType = 'inviteBuyerRepayHome',
  style,
  navigation,
}: AdBannerProps) {
  const [list, setList] = useState<readonly Advert[]>([]);

  const getAdList = async () => {
    // The old adverts go before the request starts, so an answer with another code than 200 leaves
    // the banner empty.
    setList([]);
    const result = await apiService.requestGetAdList();
    if (result.code === 200) setList(result.data ?? []);
  };
  const goToAd = ({ pageUrl }: Partial<Advert>) => {
    // Also catches the empty record that `showAd` passes when the list has no such advert.
    if (!pageUrl) return;
    umAnalyticOnEvent(pageUrl === INVITATION ? umType : eventOf(pageUrl));
    openAdvert(pageUrl, navigation);
  };
  // Has no dependency list, so the handle is made anew with each render and `showAd` searches the
  // current list.
  useImperativeHandle(ref, () => ({
    getAdList,
    goToAd,
    showAd: (pageUrl) => goToAd(list.find((advert) => advert.pageUrl === pageUrl) ?? {}),
    showAdWithUrl: (pageUrl) => goToAd({ pageUrl }),
  }));

  const loadFirst = useEffectEvent(() => {
    if (!noRequest) void getAdList();
  });
  useEffect(() => loadFirst(), []);

  // Comes after the hooks: a banner that draws nothing still has its handle and can open pages.
  if (empty || list.length === 0) return null;
  if (Invitation) {
    const invitation = list.find(({ pageUrl }) => pageUrl === INVITATION);
    // Gives undefined, and so draws nothing, when the list lacks the invitation.
    return invitation && <Invitation onADPress={() => goToAd(invitation)} />;
  }
  return (
    <Carousel
      items={list}
      interval={INTERVAL}
      style={[styles.banner, style]}
      renderItem={(advert) => (
        <DimPressArea
          accessibilityRole="button"
          accessibilityLabel="广告"
          style={styles.slide}
          onPress={() => goToAd(advert)}
        >
          <Image source={{ uri: advert.adImageUrl }} resizeMode="stretch" style={styles.picture} />
        </DimPressArea>
      )}
    />
  );
}

const styles = StyleSheet.create({
  banner: {
    ...bs.setHeight(106),
    ...bs.setBorderRadius(16),
    ...bs.setMarginTop(-8),
    ...bs.setMarginHorizontal(16),
    backgroundColor: color.background_white_common,
  },
  slide: { flex: 1 },
  picture: { ...bs.setBorderRadius(16), flex: 1 },
});
