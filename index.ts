import './app/platform/appFont';
import { lazy } from 'react';
import { AppRegistry, LogBox, Platform } from 'react-native';
import { keepSplash } from './app/platform/screen';
import { Root } from './app/Root';

console.log = () => undefined;
LogBox.ignoreAllLogs();
keepSplash();

const name = 'crestaAppRn';

// The gallery of the kit is in test builds only, at "?gallery".
const isGallery = process.env.EXPO_PUBLIC_GALLERY && globalThis.location?.search === '?gallery';
const Gallery = isGallery
  ? lazy(() => import('./app/gallery/Gallery').then((module) => ({ default: module.Gallery })))
  : undefined;

AppRegistry.registerComponent(name, () => Gallery ?? Root);
// The native projects that the toolkit generates ask for this name.
AppRegistry.registerComponent('main', () => Root);

// Phones start the component themselves, a page has to.
if (Platform.OS === 'web') AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
