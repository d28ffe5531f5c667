import type { ImageURISource } from 'react-native';
import { whenIdle } from '@/core/fetchWhenIdle';
import { img } from './images';

/** Larger pictures are posters and guides, which few people see. */
const LARGEST_ICON = 120;
const AT_ONCE = 20;

/** A browser draws what it holds with the page that shows it, and anything else some frames later. */
const held = new Map<string, HTMLImageElement>();

const isIcon = ({ uri, width = Infinity, height = Infinity }: ImageURISource): boolean =>
  uri !== undefined && Math.max(width, height) <= LARGEST_ICON;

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
  const addresses = (Object.values(img) as ImageURISource[])
    .filter(isIcon)
    .map(({ uri = '' }) => uri)
    .filter((uri) => !held.has(uri));
  while (addresses.length > 0) {
    await new Promise<void>(whenIdle);
    await Promise.all(addresses.splice(0, AT_ONCE).map(hold));
  }
}
