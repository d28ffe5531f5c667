import { useEffect, useRef } from 'react';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { permissionTip } from '@/core/appConstants';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { appActionTypes } from '@/login/appActionTypes';
import { getAppName } from '@/platform/brand';
import { phoneContacts } from '@/platform/contacts';
import { isiOS } from '@/platform/flags';
import { notes } from '@/platform/notes';
import type { GuideTitle } from './ImportSetting';

const { STORAGE_KEY_CONTACT } = appActionTypes;

/** Whether anybody has tried to import contacts on this device. */
export const wasImportStarted = (): boolean => notes.getText(STORAGE_KEY_CONTACT) === '1';

/** Android doesn't say why an app asks, so the app does. */
async function askWithReason(): Promise<boolean> {
  permissionTip(
    '读取联系人权限使用说明：',
    `${getAppName()}需要您开启读取联系人信息权限，用于从通讯录快速新增买家/货主到系统中`,
  );
  try {
    return await phoneContacts.ask();
  } finally {
    Modal.hidden();
  }
}

interface ContactsRequest {
  titleName: GuideTitle;
  /** On iOS the first refusal leads to the guide, too. */
  guidesAtOnce?: boolean;
}

/**
 * Every screen with a way to the phone's contacts goes it through this: `open` runs once the app may read them, unless the
 * screen was left meanwhile. Whoever has refused is shown where to allow it.
 */
export function useContactsRequest(
  navigation: Pick<PageNavigation, 'dispatch' | 'isFocused'>,
  { titleName, guidesAtOnce = false }: ContactsRequest,
) {
  // Read before the first try, which sets it: a new user would get the guide without having been asked.
  const wasAsked = useRef(false);
  useEffect(() => {
    wasAsked.current = wasImportStarted();
  }, []);

  return async (open: () => void): Promise<void> => {
    const isFirst = !wasAsked.current;
    notes.setText(STORAGE_KEY_CONTACT, '1');
    const ask = isiOS ? phoneContacts.ask : isFirst ? askWithReason : undefined;
    const isAllowed = (await phoneContacts.isAllowed()) || (await ask?.());
    if (!navigation.isFocused()) return;
    if (isAllowed) {
      open();
      return;
    }
    wasAsked.current = true;
    if (isFirst && isiOS && !guidesAtOnce) return;
    navigatorTool.setProps({ navigation }).push('ImportSetting', { titleName });
  };
}
