import './app/platform/appFont';
import './app/platform/sharedCode';
import { registerRootComponent } from 'expo';
import { lazy } from 'react';
import { AppRegistry, LogBox, Platform } from 'react-native';
import { fetchWhenIdle } from './app/core/fetchWhenIdle';
import { keepSplash } from './app/platform/screen';
import { Root } from './app/Root';

console.log = () => undefined;
LogBox.ignoreAllLogs();
keepSplash();
if (Platform.OS === 'web') {
  // A page that slides in stands beside the window at first: a phone's browser would zoom out to show it.
  document.getElementById('root')?.style.setProperty('overflow', 'hidden');
}

// The gallery of the kit is in test builds only, at "?gallery".
const isGallery = process.env.EXPO_PUBLIC_GALLERY && globalThis.location?.search === '?gallery';
const Gallery = isGallery
  ? lazy(() => import('./app/gallery/Gallery').then((module) => ({ default: module.Gallery })))
  : undefined;

// Platforms with native projects of their own start the app by this name, generated ones by the toolkit's.
AppRegistry.registerComponent('crestaAppRn', () => Root);
registerRootComponent(Gallery ?? Root);

// Browser tests open pages by their route, and put the cart into a state that no screen leads to yet.
if (process.env.EXPO_PUBLIC_GALLERY) fetchWhenIdle([() => import('./app/gallery/testHook')]);
