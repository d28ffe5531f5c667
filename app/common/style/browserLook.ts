// Phones need nothing here: the platform draws bars, marks and letters as the app wants them.
export {};
