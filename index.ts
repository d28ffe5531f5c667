import './app/platform/appFont';
import { AppRegistry, LogBox } from 'react-native';
import { keepSplash } from './app/platform/screen';
import { Root } from './app/Root';

console.log = () => undefined;
LogBox.ignoreAllLogs();
keepSplash();

/** The name under which the platform starts the app. */
AppRegistry.registerComponent('crestaAppRn', () => Root);
