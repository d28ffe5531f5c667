import { appBaseConfigInfo } from '@/core/context/appBaseConfigInfo';
import { settings } from '@/core/settings';
import { isiOS } from '@/platform/flags';
import { type PatchId, scriptUpdate } from '@/platform/scriptUpdate';
import { storage } from '@/platform/storage';
import { systemAlert } from '@/platform/systemAlert';

/** What the publisher of a patch says about it. */
interface PatchNote {
  version?: string;
  /** "force" restarts the app into the patch at once. */
  type?: string;
}

const isOff = () => ['dev', 'test'].includes(appBaseConfigInfo.envName);

/** Where the version of the last patch for the installed package stands; the settings show it. */
export const patchVersionKey = () => `hotfix-${appBaseConfigInfo.versionCode}`;

/** Confirms a patch on its first run; without that the platform goes back to the code before it. */
export function hotUpdateSetup(): void {
  if (isOff()) return;
  if (scriptUpdate.isFirstTime) scriptUpdate.markSuccess();
}

function takeEffect(patch: PatchId, { version, type }: PatchNote): void {
  if (version) storage.setText(patchVersionKey(), String(version));
  if (type !== 'force') {
    scriptUpdate.switchVersionLater(patch);
    return;
  }
  systemAlert('更新完毕,请重启应用', {
    title: '提示',
    button: '是',
    onPress: () => scriptUpdate.switchVersion(patch),
  });
}

/** Fetches a newer patch, if there is one. Nobody is told of a failure: the next start tries again. */
export async function hotUpdateCheck(): Promise<void> {
  if (isOff()) return;
  try {
    const answer = await scriptUpdate.checkUpdate(settings.updateKeys[isiOS ? 'ios' : 'android']);
    if (answer.expired || answer.upToDate) return;
    const patch = await scriptUpdate.downloadUpdate(answer);
    takeEffect(patch, answer.metaInfo ? JSON.parse(answer.metaInfo) : {});
  } catch (error) {
    console.warn('No script update this time', error);
  }
}
