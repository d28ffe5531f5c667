/*
 * Checks the text element that importing the font module puts in place of the toolkit's own.
 */
import '.';
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

// The wrapper's font comes last in the style array, so Arial wins over serif while the size of 20
// survives.
test('every text has the one font, whatever family it names', () => {
  render(<Text style={{ fontFamily: 'serif', fontSize: 20 }}>斤</Text>);
  expect(screen.getByText('斤')).toHaveStyle({ fontFamily: 'Arial', fontSize: 20 });
});

test('large system letters cut no figures off', () => {
  render(<Text>99999.99</Text>);
  expect(screen.getByText('99999.99')).toHaveProp('allowFontScaling', false);
});
