import 'expo';

type LoadFile = (path: string) => Promise<unknown>;
const loader = globalThis as { __loadBundleAsync?: LoadFile };
const load = loader.__loadBundleAsync;
const sharedFile = document.querySelector<HTMLMetaElement>('meta[name="shared-code"]')?.content;

// What several screens share is a file that the page would load before anything is on show. The build only names it in
// the page, and it comes with the first screen that is fetched, but before it: a module that is run while something it
// needs is missing stays broken. The loader fetches a file once.
if (load && sharedFile) {
  loader.__loadBundleAsync = async (path) => {
    await load(sharedFile);
    return load(path);
  };
}
