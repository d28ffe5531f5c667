/*
 * Checks the rules of this folder that are easy to break unnoticed: which inactive looks still
 * answer a press, what a disabled check box shows, and how a crop ends. Components are rendered
 * and pressed for real, while the picture module is replaced.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image, StyleSheet } from 'react-native';
import { cropPicture } from '@/platform/pictures';
import { CropImage } from './CropImage';
import { SquareCheckBox } from './SquareCheckBox';
import { ThemedButton } from './ThemedButton';

// Jest lifts this above the imports, so `CropImage` gets the fake `cropPicture` too.
jest.mock('@/platform/pictures', () => ({ cropPicture: jest.fn() }));

test.each([
  { theme: 'light', presses: 1 },
  { theme: 'disabled', presses: 0 },
] as const)(
  'a button in the theme "$theme" looks inactive and answers $presses presses',
  ({ theme, presses }) => {
    const onPress = jest.fn();
    render(<ThemedButton theme={theme} caption="使用 ok" onPress={onPress} />);
    const button = screen.getByRole('button');
    expect(StyleSheet.flatten(button.props.style).backgroundColor).toBe('#E5E5E5');
    // Found by "OK" although "ok" was passed, because the button puts its caption in capitals.
    fireEvent.press(screen.getByText('使用 OK'));
    expect(onPress).toHaveBeenCalledTimes(presses);
  },
);

test('a disabled check box shows no tick and takes no press', () => {
  const onPress = jest.fn();
  // `isCheck` is set on purpose: the tick must be missing even for a checked box.
  render(<SquareCheckBox isCheck disabled onPress={onPress} />);
  fireEvent.press(screen.getByRole('checkbox'));
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.UNSAFE_queryByType(Image)).toBeNull();
});

test('a crop gives the path of the new picture, and rejects when the user leaves it', async () => {
  const options = { path: 'a.jpg', width: 1500, height: 1200 };
  const picture = { uri: 'b.jpg', fileName: 'b.jpg', mimeType: 'image/jpeg', width: 1500, height: 1200 };
  jest.mocked(cropPicture).mockResolvedValueOnce({ kind: 'picked', pictures: [picture] });
  await expect(CropImage(options)).resolves.toMatchObject({ path: 'b.jpg' });
  // Each prepared answer serves one call, so the second crop is the one that is cancelled.
  jest.mocked(cropPicture).mockResolvedValueOnce({ kind: 'cancelled' });
  await expect(CropImage(options)).rejects.toThrow();
});
