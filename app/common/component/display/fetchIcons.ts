import type { ImageURISource } from 'react-native';
import { keyImages } from '@/base/common/components/VRNKeyboard2.0/keyImages';
import { img } from '@/common/resources/images';
import { kitImages } from '@/common/resources/kitImages';
import { whenIdle } from '@/core/fetchWhenIdle';
import { configManager } from '@/login/config/configManager';

/** Larger pictures are posters and guides, which few people see. */
const LARGEST_ICON = 120;
const AT_ONCE = 20;

/** A browser draws what it holds with the page that shows it, and anything else some frames later. */
const held = new Map<string, HTMLImageElement>();

const isIcon = ({ width = Infinity, height = Infinity }: ImageURISource): boolean =>
  Math.max(width, height) <= LARGEST_ICON;

/** The stall's ways to pay have icons of the backend. */
const listPayIcons = () =>
  configManager
    .getPayMethodConfigList()
    .flatMap(({ selectedImg, unselectedImg }) => [selectedImg, unselectedImg]);

const sourcesOf = (pictures: object) => Object.values(pictures) as ImageURISource[];

const listOwnIcons = () =>
  [...sourcesOf(keyImages), ...sourcesOf(kitImages), ...sourcesOf(img).filter(isIcon)].map(({ uri }) => uri);

function hold(uri: string): Promise<void> {
  const icon = new window.Image();
  held.set(uri, icon);
  return new Promise((end) => {
    icon.onload = () => end();
    icon.onerror = () => {
      held.delete(uri);
      end();
    };
    icon.src = uri;
  });
}

/** For browsers, while nothing else is going on: the icons of all pages. */
export async function fetchIcons(): Promise<void> {
  const missing = [...listPayIcons(), ...listOwnIcons()].flatMap((uri) => (uri && !held.has(uri) ? uri : []));
  while (missing.length > 0) {
    await new Promise<void>(whenIdle);
    await Promise.all(missing.splice(0, AT_ONCE).map(hold));
  }
}
