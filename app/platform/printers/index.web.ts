import type { DisconnectPrinters } from './types';

// No printer is ever connected to the browser yet.
export const disconnectPrinters: DisconnectPrinters = () => undefined;
