import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { Band } from '@/common/component/page/Band';
import { useHasLeft } from '@/common/component/page/useHasLeft';
import { bs } from '@/common/style/bs';
import { safeArea } from '@/common/style/safeArea';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import type { Load } from '@/core/useLoad';
import { homeEventKeys } from '@/login/homeEventKeys';
import { takeLoginTicket } from '@/login/loginTicket';
import { Permission } from '@/login/permissions/permissionKeys';
import { deviceEvents } from '@/platform/deviceEvents';
import type { HomeBodyProps } from './HomeBodyProps';
import { HomeCashButton } from './HomeCashButton';
import { HomeNotice } from './HomeNotice';
import { HOME_BAND } from './homeBand';
import { usePermission } from './usePermission';

interface HomeFrameProps extends HomeBodyProps {
  /** On the dark band: the stall's header and the large amounts. */
  band: ReactNode;
  /** What the page shows. It loads again when it is back on show or was pulled down; the pull waits for the first. */
  loads: readonly [figures: Load<unknown>, ...others: Load<unknown>[]];
  /** Without memo orders some roles have nothing to do at the counter. */
  hideCashButton?: boolean;
  children?: ReactNode;
}

/** What the home pages of all roles have in common. */
export function HomeFrame({ navigation, band, loads, hideCashButton = false, children }: HomeFrameProps) {
  const [isPulled, setIsPulled] = useState(false);
  const hasLeft = useHasLeft();
  const hasButton = usePermission(Permission.PERMISSION_HOME_CASH) && !hideCashButton;

  const reload = () => {
    const [figures, ...others] = loads;
    for (const { load } of others) void load();
    return figures.load();
  };
  // After a change of stall another page takes this one's place, and loads by itself.
  const [isSameLogin] = useState(takeLoginTicket);
  useDeviceEvent(homeEventKeys.HOME_REFRESH_KEY, () => {
    if (isSameLogin()) void reload();
  });

  const dropDownRefresh = async () => {
    deviceEvents.emit(homeEventKeys.HOME_DROP_DOWN_KEY);
    setIsPulled(true);
    await reload();
    if (!hasLeft.current) setIsPulled(false);
  };

  return (
    <View style={styles.page}>
      <HomeNotice loads={loads} />
      {/* What shows above the page while it is pulled down. */}
      <Band colors={HOME_BAND} style={styles.backdrop} />
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={styles.content}
        refreshControl={<PullRefresh refreshing={isPulled} onRefresh={dropDownRefresh} />}
      >
        <Band colors={HOME_BAND} style={styles.band}>
          {band}
        </Band>
        {children}
        <View style={hasButton ? styles.roomForButton : styles.foot} />
      </ScrollView>
      {hasButton && <HomeCashButton navigation={navigation} />}
    </View>
  );
}

const GROUND = '#F5F5F5';

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: GROUND },
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0, height: '50%' },
  scroll: { flex: 1 },
  content: { flexGrow: 1, backgroundColor: GROUND },
  band: { paddingTop: safeArea.top + bs.setHeight(24).height },
  roomForButton: bs.setHeight(200),
  foot: bs.setHeight(80),
});
