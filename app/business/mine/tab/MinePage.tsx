/*
 * Gathers what the tab needs from the store, the permissions and the edition, and hands it to
 * MineView, which just draws. Presses come back here: cards open at once, while entries pass
 * through an interval guard that also looks after the dot of the recommendation.
 */
import { getHomeTitle } from '@/business/home/getHomeTitle';
import type { HomeBodyProps } from '@/business/home/parts/HomeBodyProps';
import { usePermission } from '@/business/home/parts/usePermission';
import { checkStallNameShare } from '@/common/component/business/share/checkStallNameShare';
import { check } from '@/core/check';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { configManager } from '@/login/config/configManager';
import { Permission } from '@/login/permissions/permissionKeys';
import { MineView } from './MineView';
import { getMineCards, getMineEntries, type MineCard, type MineEntry } from './mineEntries';
import { useRecommendDot } from './useRecommendDot';

/** The tab 我的 of all editions. */
export function MinePage({ navigation }: HomeBodyProps) {
  const dispatch = useAppDispatch();
  // Passed on to getMineCards, so the staff card comes and goes with the permission while the page
  // is open.
  const mayManageEmployees = usePermission(Permission.PERMISSION_EMPLOYER_MANAGER);
  const phone = useAppSelector(({ user }) => user.userInfo?.phone ?? '');
  const stallName = useAppSelector(({ user }) => user.userInfo?.stallName);
  const recommendDot = useRecommendDot();
  const isSmallestEdition = configManager.getIsShouJiJiJianBan();
  // Cards and entries bring their own open; the page supplies the navigator, set to its
  // navigation.
  const open = (entry: MineCard | MineEntry) => entry.open(navigatorTool.setProps({ navigation }));
  const openEntry = (entry: MineEntry) =>
    check.callOnceInInterval(() => {
      // Inside the guard on purpose: a press that is dropped must not clear the dot, as the person
      // hasn't seen the page.
      if (entry.key === 'recommendVrn') recommendDot.clear();
      open(entry);
    });
  // In the smallest edition the cards are left out and the name can be edited; in the others
  // editTitle is undefined, which removes the pencil.
  return (
    <MineView
      title={getHomeTitle(stallName, phone)}
      phone={phone}
      cards={isSmallestEdition ? [] : getMineCards(mayManageEmployees)}
      entries={getMineEntries(isSmallestEdition)}
      openCard={open}
      newEntry={recommendDot.isShown ? 'recommendVrn' : undefined}
      openEntry={openEntry}
      editTitle={isSmallestEdition ? () => checkStallNameShare(dispatch, undefined, true) : undefined}
    />
  );
}
