/**
 * The platform's installer checks who signed a package, but takes a new one from anybody: only an encrypted
 * connection tells that it comes from the named host.
 */
export function assertPackageAddress(address: string): void {
  if (!/^https:\/\//i.test(address)) throw new Error('A package is downloaded over HTTPS only');
}
