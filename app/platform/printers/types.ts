/** Ends every printer connection. Never throws: a logout goes on whatever a printer does. */
export type DisconnectPrinters = () => void;
