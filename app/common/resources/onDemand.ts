import type { ImageSourcePropType } from 'react-native';

/** A table of pictures, each looked up when it is first drawn: the start of the app needs few of them. */
export function onDemand<Key extends string>(
  loaders: Readonly<Record<Key, () => ImageSourcePropType>>,
): Readonly<Record<Key, ImageSourcePropType>> {
  const pictures = {} as Record<Key, ImageSourcePropType>;
  for (const key in loaders) Object.defineProperty(pictures, key, { get: loaders[key], enumerable: true });
  return pictures;
}
