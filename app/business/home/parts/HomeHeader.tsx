/*
 * Draws the edition's picture, the title and the message button in one row, and lets the user
 * switch stall by pressing the left part. The press opens showChangeStall, and the stall chosen
 * there is dispatched through changeStall. Title and press area depend on userInfo in the store,
 * the picture on stallInfo and the configuration.
 */
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { MessageButton } from '@/business/message/MessageButton';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { STALL_TYPE } from '@/core/constants';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { changeStall } from '@/login/changeStall';
import { configManager } from '@/login/config/configManager';
import { getHomeTitle } from '../getHomeTitle';
import type { HomeBodyProps } from './HomeBodyProps';
import { showChangeStall } from './showChangeStall';
import { useIsHomeShown } from './useIsHomeShown';

const CLICK_INTERVAL = 1000;
/** From so many characters on the name is smaller. */
const LONG_TITLE = 12;

interface HomeHeaderProps extends HomeBodyProps {
  hideMessage?: boolean;
  style?: StyleProp<ViewStyle>;
}

function EditionBadge() {
  // Number() lets the type be text as well. A missing stallInfo gives NaN, which equals nothing,
  // so a stall that isn't known yet counts as not minimal.
  const isMinimal = useAppSelector(
    ({ myReducer }) => Number(myReducer.stallInfo?.type) === STALL_TYPE.ShouJiJiJianBan,
  );
  // Read even when the minimal picture is shown, since a hook mustn't stand behind a condition.
  // The selector ignores the state: a store update merely makes it ask configManager again.
  const badge = useAppSelector(() => configManager.getTypeColor().appVipName);
  if (isMinimal) {
    return <Image source={img.homeMinimalEdition} style={styles.minimalBadge} />;
  }
  // The box keeps its size without a badge, so the title doesn't jump when the picture's address
  // arrives.
  return <View style={styles.badge}>{badge && <Image source={{ uri: badge }} style={styles.badge} />}</View>;
}

/** The top row of every home page: the stall, which can be changed there, and the bell. */
export function HomeHeader({ navigation, hideMessage = false, style }: HomeHeaderProps) {
  const dispatch = useAppDispatch();
  const title = useAppSelector(({ user: { userInfo } }) =>
    getHomeTitle(userInfo?.stallName, userInfo?.phone),
  );
  // An orgId of '12' allows the switch. 0, null and a missing user don't, because Number() makes
  // them 0 or NaN and neither is above 0.
  const hasFurtherStalls = useAppSelector(({ user }) => Number(user.userInfo?.orgId) > 0);
  const isHomeShown = useIsHomeShown(navigation);
  // isHomeShown is handed over as a function, not as its result, so that it can be asked later,
  // when the page may have changed.
  const chooseStall = () =>
    showChangeStall(({ stallId }) => dispatch(changeStall(Number(stallId))), isHomeShown);
  // Later styles in the array win over styles.title. A title of 11 characters keeps font 38 and
  // one of 12 gets 28; without the switch picture the width limit grows from 470 to 520.
  return (
    <View style={[styles.row, style]}>
      <DimPressArea
        accessibilityRole={hasFurtherStalls ? 'button' : undefined}
        accessibilityHint={hasFurtherStalls ? '切换商行' : undefined}
        disabled={!hasFurtherStalls}
        clickInterval={CLICK_INTERVAL}
        style={styles.stall}
        onPress={chooseStall}
      >
        <EditionBadge />
        <Text
          numberOfLines={1}
          style={[
            styles.title,
            title.length >= LONG_TITLE && styles.longTitle,
            !hasFurtherStalls && styles.wideTitle,
          ]}
        >
          {title}
        </Text>
        {hasFurtherStalls && <Image source={img.homeSwitchStall} style={styles.switch} />}
      </DimPressArea>
      {!hideMessage && <MessageButton navigation={navigation} />}
    </View>
  );
}

/**
 * Both the stall part and the title in it may shrink, so a long name gives way before the switch
 * picture does.
 */
const styles = StyleSheet.create({
  row: {
    ...bs.rowSbC,
    ...bs.setHeight(88),
    ...bs.setPaddingTop(24),
    ...bs.setPaddingLeft(24),
    ...bs.setPaddingRight(12),
  },
  stall: { ...bs.rowStartC, ...bs.setHeight(64), ...bs.setMaxWidth(650), flexShrink: 1 },
  badge: bs.setRectangleImageStyle(98, 64),
  minimalBadge: bs.setRectangleImageStyle(168, 64),
  title: {
    ...bs.setMarginLeft(16),
    ...bs.setMaxWidth(470),
    ...bs.setFont(38),
    flexShrink: 1,
    fontWeight: '700',
    color: 'white',
  },
  wideTitle: bs.setMaxWidth(520),
  longTitle: bs.setFont(28),
  switch: { ...bs.setSquareImageStyle(28), ...bs.setMarginLeft(16) },
});
