/*
 * Finds the printer that a phone can use and wraps its native module as a `PhonePrinter`. The
 * Android module serves both kinds, the iOS one SPRT alone. `findReady` asks for an SPRT printer
 * first and turns to the built-in one only if there is none. `get` merely wraps a module and
 * doesn't check that a printer is connected.
 */
import { askNative, nativeModule } from '../nativeModule';
import type { PhonePrinter, PhonePrinterKind, PhonePrinters } from './types';

interface NativePhonePrinter extends PhonePrinter {
  disconnect(): Promise<void>;
}

/** Drives both the built-in printer of a hand POS and an SPRT printer. */
interface AndroidPrinter extends NativePhonePrinter {
  btIsConnect(): Promise<unknown>;
  getPrintStatus(): Promise<unknown>;
  getMobileType(): Promise<unknown>;
}

/** Knows SPRT printers only. */
interface IosPrinter extends NativePhonePrinter {
  btIsConnect(callback: (isConnected: unknown) => void): void;
}

/** What a built-in printer answers when it takes a job. */
const READY = 10000;
const handPosTypes: readonly unknown[] = ['V2_PRO', 'V2'];

const android = nativeModule<AndroidPrinter>('PrintModule');
const ios = nativeModule<IosPrinter>('SPRTPrinterModule');

/**
 * Each method is looked up when it is called, and one that the module lacks does nothing.
 * `printTable` is instead left undefined except for SPRT on Android, so callers must check for it.
 */
function drive(native: Partial<PhonePrinter>, kind: PhonePrinterKind): PhonePrinter {
  return {
    printText1: (...args) => native.printText1?.(...args),
    setFont: (...args) => native.setFont?.(...args),
    printColumnsString: (...args) => native.printColumnsString?.(...args),
    printLine: (rows) => native.printLine?.(rows),
    gotoNextLine: (rows) => native.gotoNextLine?.(rows),
    printTable: kind === 'sprt' && android ? () => native.printTable?.() : undefined,
    cutPager: () => native.cutPager?.(),
  };
}

/**
 * iOS answers through a callback, which is made into a promise here. The method is tested
 * beforehand, because without it the promise would never settle.
 */
const hasSprt = async (): Promise<boolean> => {
  const answer = await askNative('The phone did not tell whether it has an SPRT printer', () =>
    ios?.btIsConnect ? new Promise((resolve) => ios.btIsConnect?.(resolve)) : android?.btIsConnect?.(),
  );
  return answer === true;
};

const hasHandPos = async (): Promise<boolean> => {
  const answer = await askNative('The built-in printer did not answer', () => android?.getPrintStatus?.());
  // Any other status, or no answer, counts as not ready.
  return answer === READY;
};

export const phonePrinters: PhonePrinters = {
  async findReady() {
    if (await hasSprt()) return 'sprt';
    return (await hasHandPos()) ? 'handPos' : undefined;
  },

  get(kind) {
    // Without the Android module, `handPos` yields nothing even if the iOS module is there.
    const native = android ?? (kind === 'sprt' ? ios : undefined);
    return native && drive(native, kind);
  },

  isHandPos: async () =>
    handPosTypes.includes(
      await askNative('The phone did not tell its type', () => android?.getMobileType?.()),
    ),

  disconnect: () =>
    askNative('The printer of the phone was not disconnected', () => (android ?? ios)?.disconnect?.()),
};
