/*
 * Draws the bell of the home page with a badge for what is unread, and opens the message centre.
 * The count joins the backend's number of messages with the latest notice, if that is unread on
 * this device. It is loaded first when the app is idle, and again on the home page's refresh
 * events and on certain pushes. A badge for an unknown count is gray, so that a failed request
 * doesn't look like an empty list.
 */
import { useEffect } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { kitImages } from '@/common/resources/kitImages';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { whenIdle } from '@/core/fetchWhenIdle';
import { UNKNOWN } from '@/core/figure';
import type { ApiResult } from '@/core/http/ApiResult';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { useLoadOnDemand } from '@/core/useLoad';
import { configManager } from '@/login/config/configManager';
import { homeEventKeys } from '@/login/homeEventKeys';
import { messageEvents, PushedMessage } from './messageEvents';
import { requestUnReadMessageCount } from './requests';
import { fetchSystemNotice } from './systemNotice';

const CLICK_INTERVAL = 1000;
const maxCount = 99;

/** Nothing where nobody has to look. */
const describeCount = (count = 0): string => {
  // The default covers the time before the first answer, when no badge is drawn.
  if (count <= 0) return '';
  // 98 is shown as it is, and from 99 on the badge reads 99+.
  return count < maxCount ? String(count) : `${maxCount}+`;
};

/** The unread messages, and the latest notice if it is unread here. */
async function countUnread(): Promise<ApiResult<number>> {
  // Neither depends on the other, so they run side by side and the count waits for the slower one.
  const [messages, notice] = await Promise.all([requestUnReadMessageCount(), fetchSystemNotice()]);
  // Passes the refusal on. Otherwise an unread notice alone would appear as a count of 1.
  if (messages.code !== 200) return messages;
  const extra = notice && !notice.readFlag ? 1 : 0;
  // The count may come as text: adding 1 to "97" directly would give "971" and not 98. Null and
  // anything that isn't a number count as 0.
  return { ...messages, data: (Number(messages.data) || 0) + extra };
}

/** The bell of the home page. */
export function MessageButton({ navigation }: CallerProps) {
  const { data: count, refusal, load: refreshUnreadMessageCount } = useLoadOnDemand(countUnread);
  // Both conditions are needed: while a count is there, a later refusal doesn't gray the badge,
  // and before any answer there is nothing to report.
  const isUnknown = count === undefined && refusal !== undefined;
  const badge = isUnknown ? UNKNOWN : describeCount(count);
  // The page around it has more urgent things to ask for.
  useEffect(() => whenIdle(() => void refreshUnreadMessageCount()), [refreshUnreadMessageCount]);

  useDeviceEvent(homeEventKeys.HOME_REFRESH_KEY, refreshUnreadMessageCount);
  useDeviceEvent(homeEventKeys.HOME_DROP_DOWN_KEY, refreshUnreadMessageCount);
  // Pushes of other types cause no request.
  useDeviceEvent(messageEvents.PUSH_MESSAGE, ({ type }) => {
    const isCounted = type === PushedMessage.repayment || type === PushedMessage.shopOrder;
    if (isCounted) void refreshUnreadMessageCount();
  });

  const goMessagePage = () => {
    // Until the configuration is there, a press does nothing.
    if (configManager.havConfig()) navigatorTool.setProps({ navigation }).push('Message');
  };

  return (
    <DimPressArea
      accessibilityRole="button"
      accessibilityLabel="消息中心"
      clickInterval={CLICK_INTERVAL}
      hitSlop={12}
      style={badge ? styles.withBadge : styles.plain}
      onPress={goMessagePage}
    >
      <Image source={kitImages.icon_message} style={styles.bell} />
      {badge !== '' && (
        <View style={[styles.badge, isUnknown && styles.unknown]}>
          <Text style={styles.count}>{badge}</Text>
        </View>
      )}
    </DimPressArea>
  );
}

/**
 * The badge's radius is half its height of 30, and its least width is 30 as well. A single digit
 * thus sits in a circle, and longer counts stretch it to a pill.
 */
const styles = StyleSheet.create({
  plain: bs.setMarginRight(24),
  withBadge: bs.setMarginRight(8),
  bell: bs.setSquareImageStyle(48),
  badge: {
    ...bs.setHeight(30),
    ...bs.setMinWidth(30),
    ...bs.setPaddingHorizontal(6),
    ...bs.setBorderRadius(15),
    ...bs.setTop(-10),
    // A larger count grows over the bell: beyond it the window ends.
    ...bs.setRight(-16),
    ...bs.rowCenterC,
    position: 'absolute',
    backgroundColor: color.text_red_warning,
  },
  unknown: { backgroundColor: color.text_gray },
  count: { ...bs.setFont(22), color: color.text_white, fontWeight: '700' },
});
