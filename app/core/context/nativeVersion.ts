import { type NativeVersion, type NativeVersionReply, vrnEnv } from '@/platform/vrnEnv';
import { appBaseConfigInfo } from './appBaseConfigInfo';

/** What the platform says of this build; nothing when it can't tell. */
export async function askNativeVersion(): Promise<NativeVersion | undefined> {
  try {
    const text = await new Promise<string>((resolve) => vrnEnv.getNativeVersion(resolve));
    const reply: NativeVersionReply = JSON.parse(text);
    return reply.success ? reply.data : undefined;
  } catch (error) {
    console.warn('The version of this build is unknown', error);
    return undefined;
  }
}

/** Asks for the version and lets the whole app know it. */
export async function loadNativeVersion(): Promise<NativeVersion | undefined> {
  const version = await askNativeVersion();
  if (version) {
    const { versionCode, versionName, channel, envName } = version;
    Object.assign(appBaseConfigInfo, { versionCode, versionName, channel, envName });
  }
  return version;
}
