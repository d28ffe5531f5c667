import { storage } from '../platform/storage';

const KEY = 'mac';

const randomMac = () =>
  'XX:XX:XX:XX:XX:XX'.replace(/X/g, () =>
    Math.floor(Math.random() * 16)
      .toString(16)
      .toUpperCase(),
  );

/** Names this installation to the backend. Drawn once, then kept through logout and change of stall. */
export const getMac = async (): Promise<string> => {
  const stored = storage.getText(KEY);
  if (stored) return stored;
  const mac = randomMac();
  try {
    storage.setText(KEY, mac);
  } catch {
    // A full store must not keep anybody from logging in: the next call draws a new one.
  }
  return mac;
};
