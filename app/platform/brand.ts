import { settings } from '../core/settings';
import { AppInfo } from './appInfo';
import { isiOS } from './flags';
import { vrnEnv } from './vrnEnv';

/** Two brands are built from this code; the installed app's own id tells which one it is. */
export const getAppIsBellquin = (): boolean => {
  const applicationId = isiOS ? vrnEnv?.applicationId : AppInfo?.APPLICATION_ID;
  return applicationId?.includes('bellquin') ?? false;
};

/** As the app calls itself in its texts. */
export const getAppName = (): string => (getAppIsBellquin() ? 'Bellquin' : 'Varno');

const page = (name: string) => `${settings.webPageHost}${name}${getAppIsBellquin() ? '?app=bellquin' : ''}`;

export const getAppPrivacyHtml = (): string => page('privacy-agreement.html');

export const getAppAgreeHtml = (): string => page('user-agreement.html');

/** The short page inside the consent dialog. */
export const getAppPrivacyModalHtml = (): string => page('privacy.html');
