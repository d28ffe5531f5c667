import { createElement } from 'react';
import type { Text, TextProps } from 'react-native';

// The toolkit has no setting for the font of all texts, so its text element is wrapped before any screen takes it.
// An import would give a copy of the toolkit's table, and changing that changes nothing.
const toolkit: { Text: typeof Text } = require('react-native');
const PlainText = toolkit.Text;
const font = { fontFamily: 'Arial' };

/** Texts are sized for their places on the canvas: large system letters would cut digits off weights and prices. */
function AppText({ style, ...rest }: TextProps) {
  return createElement(PlainText, { allowFontScaling: false, ...rest, style: [style, font] });
}

Object.defineProperty(toolkit, 'Text', { configurable: true, enumerable: true, value: AppText });
