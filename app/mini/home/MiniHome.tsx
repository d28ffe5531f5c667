/*
 * Lays out the home page of a stall that gives credit: the total owed on a coloured band,
 * shortcuts that lie half over it, the day's figures, a trend and a floating button for new
 * credit. The loads of useStallFigures go to the notice and are started again by the refresh
 * event, while the figures themselves are read from the store. Work that doesn't show is in a part
 * of its own, imported dynamically and mounted last.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { getHomeTitle } from '@/business/home/getHomeTitle';
import { useStallFigures } from '@/business/home/homeFigures';
import { IncomeTrendChart } from '@/business/home/owner/IncomeTrendChart';
import { HomeNotice } from '@/business/home/parts/HomeNotice';
import { HOME_BAND } from '@/business/home/parts/homeBand';
import { useReloadOnReturn } from '@/business/home/parts/useReloadOnReturn';
import { Band } from '@/common/component/page/Band';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { FittingText } from '@/common/component/texts/FittingText';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';
import { createFigureReader } from '@/core/figure';
import { LazyPart } from '@/core/navigation/FetchedPart';
import { LatePart } from '@/core/navigation/LatePart';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { useAppSelector } from '@/core/store/hooks';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { homeEventKeys } from '@/login/homeEventKeys';
import { MiniCreditOverviewCard } from './MiniCreditOverviewCard';

const CREDIT_TREND = 2;

/** What the page does besides showing itself. */
const services = new LazyPart(async () => (await import('./MiniHomeServices')).MiniHomeServices);

/** What the stall's buyers owe, and the ways to all that is done with it. */
export function MiniHome({ navigation }: Pick<PageProps, 'navigation'>) {
  // The user's data may be absent, so both the name and the phone can reach getHomeTitle as
  // undefined.
  const title = useAppSelector(({ user: { userInfo } }) =>
    getHomeTitle(userInfo?.stallName, userInfo?.phone),
  );
  const read = createFigureReader(useAppSelector(({ home }) => home.figures));
  // One list of loads serves both the notice and the refresh event below, so the two deal with the
  // same requests.
  const loads = useStallFigures(CREDIT_TREND);
  useReloadOnReturn();
  // Starts the loads side by side without waiting; none holds up the next.
  useDeviceEvent(homeEventKeys.HOME_REFRESH_KEY, () => {
    for (const { load } of loads) void load();
  });

  // Sets the navigation at the moment of a press, because navigatorTool is one object that the
  // credit card below sets as well.
  const tool = () => navigatorTool.setProps({ navigation });
  // The titles also serve as React keys, so no two shortcuts may have the same one.
  const shortcuts = [
    { title: '买家还款', icon: img.iconBuyerRepay, open: () => tool().push('MiniBuyerList') },
    {
      title: '全部订单',
      icon: img.iconOrderList,
      // Goes without type and searchType, unlike the way there from the credit card.
      open: () => tool().push('OrderManage', { title: '全部订单' }),
    },
  ];
  // Later siblings are drawn over earlier ones: the backdrop has to stand before the scroll view
  // to lie behind it, and the button after it to float above the rows.
  return (
    <View style={styles.page}>
      <HomeNotice loads={loads} mainTask="记赊欠" />
      {/* What shows above the page while it is pulled down. */}
      <Band colors={HOME_BAND} style={styles.backdrop} />
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <Band colors={HOME_BAND} style={styles.band}>
          <View style={styles.stall}>
            <Image source={img.iconStallAvatarGreen} style={styles.avatar} />
            <Text numberOfLines={1} style={styles.name}>
              {title}
            </Text>
          </View>
          <Text style={styles.label}>赊欠总额</Text>
          <FittingText style={styles.total}>{read(({ totalCreditAmount }) => totalCreditAmount)}</FittingText>
        </Band>
        <View style={styles.shortcuts}>
          {shortcuts.map(({ title: name, icon, open }) => (
            <DimPressArea key={name} accessibilityRole="button" style={styles.shortcut} onPress={open}>
              <Image source={icon} style={styles.icon} />
              <Text style={styles.shortcutTitle}>{name}</Text>
            </DimPressArea>
          ))}
        </View>
        <MiniCreditOverviewCard navigation={navigation} />
        <IncomeTrendChart title="七日赊欠趋势" hideTab />
        <View style={styles.roomForButton} />
      </ScrollView>
      <DimPressArea
        accessibilityRole="button"
        accessibilityLabel="记赊欠"
        style={styles.button}
        onPress={() => tool().push('MiniChangeWhiteOrder', { isChange: false })}
      >
        <Image source={img.iconMiniCredit} style={styles.buttonPicture} />
      </DimPressArea>
      <LatePart part={services} props={{ navigation }} />
    </View>
  );
}

/**
 * Fills the scrolled content as well as the page. The content has to be opaque and to grow to the
 * full height, or the backdrop, which covers the upper half of the page, would show through below
 * a short page.
 */
const GROUND = '#F5F5F5';
/** How far the shortcuts lie over the band. */
const OVERLAP = 80;

/**
 * OVERLAP is used twice and must stay the same in both places: the band gets 80 + 32 = 112 of
 * padding below, the shortcuts move up by 80, and 32 remain between the total and them. The band's
 * upper padding needs a plain number to add to the safe area, so it is taken out of the style that
 * setHeight returns. The room at the end is 200, more than the button's 36 + 112 = 148, so the
 * chart can be scrolled clear of it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: GROUND },
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0, height: '50%' },
  scroll: { flex: 1 },
  content: { flexGrow: 1, backgroundColor: GROUND },
  band: {
    paddingTop: safeArea.top + bs.setHeight(24).height,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingBottom(OVERLAP + 32),
  },
  stall: { ...bs.rowStartC, ...bs.setHeight(88) },
  avatar: bs.setSquareImageStyle(64),
  name: { flex: 1, ...bs.setMarginLeft(16), ...bs.setFont(38), fontWeight: '700', color: 'white' },
  label: { ...bs.setMarginTop(24), ...bs.setFont(28), color: 'white' },
  total: { ...bs.setMarginTop(4), ...bs.setFont(64), fontWeight: '700', color: 'white' },
  shortcuts: {
    flexDirection: 'row',
    ...bs.setMarginTop(-OVERLAP),
    ...bs.setMarginHorizontal(16),
    ...bs.setBorderRadius(16),
    backgroundColor: color.background_white_common,
  },
  shortcut: { flex: 1, alignItems: 'center', ...bs.setPaddingVertical(28) },
  icon: bs.setSquareImageStyle(72),
  shortcutTitle: { ...bs.setMarginTop(12), ...bs.setFont(30), color: color.text_main_color },
  roomForButton: bs.setHeight(200),
  button: { position: 'absolute', ...bs.setBottom(36), alignSelf: 'center' },
  buttonPicture: bs.setRectangleImageStyle(320, 112),
});
