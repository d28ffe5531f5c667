/*
 * Asks the update service for a newer script patch, stores it and hands it to the native loader.
 * The order of calls matters: `checkUpdate` remembers the app key from which `downloadUpdate`
 * rebuilds the signed text, and the file address that `downloadUpdate` returns is what both switch
 * methods take. Once the patch runs, `markSuccess` confirms it to the loader.
 */
import * as Application from 'expo-application';
import { Directory, File, Paths } from 'expo-file-system';
import { settings } from '@/core/settings';
import { nativeModule } from '../nativeModule';
import { fetchPatch, signedText } from './patchFile';
import type { ScriptUpdate, UpdateAnswer } from './types';

export type { PatchId, ScriptUpdate, UpdateAnswer } from './types';

/** Starts the app from a patch file, and goes back by itself when a patch isn't confirmed. */
interface ScriptLoader {
  isFirstTime: boolean;
  isRolledBack: boolean;
  /** SHA-256 of the running patch, empty when the package's own code runs. */
  runningHash: string;
  restartWith(file: string): void;
  startNextWith(file: string): void;
  markSuccess(): void;
}

const loader = () => nativeModule<ScriptLoader>('ScriptLoader');

/**
 * Goes into the question to the service and into the signed text, so a patch signed for build 12
 * is refused by build 13.
 */
const installedVersion = () => Application.nativeBuildVersion ?? String(settings.build.versionCode);

const nothingNewer: UpdateAnswer = { expired: false, upToDate: true };

/**
 * Set by `checkUpdate` once the service has answered with a good status, and read by
 * `downloadUpdate`.
 */
let checkedAppKey = '';

export const scriptUpdate: ScriptUpdate = {
  // A getter, so the loader is asked at each reading. Without a loader no patch can be running,
  // hence false.
  get isFirstTime() {
    return loader()?.isFirstTime ?? false;
  },
  get isRolledBack() {
    return loader()?.isRolledBack ?? false;
  },
  async checkUpdate(appKey) {
    const { address } = settings.scriptUpdate;
    const module = loader();
    // Without a service there is no newer patch, and without the loader none could be started.
    if (!address || !module) return nothingNewer;
    if (!/^https:\/\//i.test(address)) throw new Error('The update service is asked over HTTPS only');
    const query = new URLSearchParams({ versionCode: installedVersion(), hash: module.runningHash ?? '' });
    const response = await fetch(`${address}/checkUpdate/${encodeURIComponent(appKey)}?${query}`);
    if (!response.ok) throw new Error(`The update service answered ${response.status}`);
    checkedAppKey = appKey;
    return response.json();
  },
  async downloadUpdate(answer) {
    const text = signedText(checkedAppKey, installedVersion(), answer);
    // Throws before anything is written, so a refused patch leaves no file behind.
    const bytes = await fetchPatch(answer, text, settings.scriptUpdate.signingModulus);
    const folder = new Directory(Paths.document, 'patches');
    // `idempotent` accepts a folder that is there already, just as `overwrite` below replaces the
    // file of an earlier download with the same hash.
    folder.create({ intermediates: true, idempotent: true });
    const file = new File(folder, `${answer.hash}.bundle`);
    file.create({ overwrite: true });
    file.write(bytes);
    return file.uri;
  },
  switchVersion: (patch) => loader()?.restartWith?.(patch),
  switchVersionLater: (patch) => loader()?.startNextWith?.(patch),
  markSuccess: () => loader()?.markSuccess?.(),
};
