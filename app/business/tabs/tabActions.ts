/*
 * Builds the three navigation actions for tabs: a switch must name its tab, showing and hiding may
 * leave it out.
 */
import { HIDDEN_TAB, type NavigationAction, SHOW_TAB, SWITCH_TAB, type TabKey } from '../home/state';

export const switchTab = (tab: TabKey): NavigationAction => ({ type: SWITCH_TAB, tab });
export const showTab = (tab?: TabKey): NavigationAction => ({ type: SHOW_TAB, tab });
export const hiddenTab = (tab?: TabKey): NavigationAction => ({ type: HIDDEN_TAB, tab });
