/*
 * Renders the title and a layer host inside one shared page object, with the API calls mocked, and
 * checks how the stored setting is read, changed and asked for again. `open` mocks the stored
 * value, renders and waits for the answer, so a test that needs its own mock for writing sets it
 * up before pressing the switch.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { apiService } from '@/core/api/apiService';
import { OpenPage, OpenPageContext } from '@/core/navigation/OpenPage';
import { LayerHost } from '../layers/LayerHost';
import { ShowDisabledTitle } from './ShowDisabledTitle';

const page = new OpenPage();
/**
 * The spy still calls the real method. It must be in place before the first render, because the
 * hook takes `catchUp` out of the context value while rendering.
 */
const onRefresh = jest.spyOn(page, 'catchUp');

async function open(stored: string | null) {
  jest.spyOn(apiService, 'viewStallConfig').mockResolvedValue({ code: 200, data: stored });
  render(
    <OpenPageContext value={page}>
      <ShowDisabledTitle type="PRODUCT" />
      <LayerHost />
    </OpenPageContext>,
  );
  // The empty async act lets the mocked answer arrive and the state settle before anything is
  // read.
  await act(async () => undefined);
}

// Just the string 'false' means that disabled records are hidden; a null, which is a stall that
// never chose, counts as showing them.
test.each([
  [null, '显示全部'],
  ['true', '显示全部'],
  ['false', '仅显示启用'],
])('the stored value %s reads %s', async (stored, text) => {
  await open(stored);
  expect(screen.getByText(text)).toBeTruthy();
});

test('two quick taps make one change, and the list follows when the backend has taken it', async () => {
  // The reply is held back here, so both taps fall while the first write is still on its way.
  let answer: (reply: { code: 200; data: null }) => void = () => undefined;
  const update = jest.spyOn(apiService, 'updateStallConfig').mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await open('false');
  fireEvent.press(screen.getByText('仅显示启用'));
  const toggle = screen.getByRole('switch');
  fireEvent.press(toggle);
  fireEvent.press(toggle);
  // The setting says whether to hide, so switching to "show" sends `checked: false`.
  expect(update.mock.calls).toEqual([[{ config: 'SHOW_DISABLED_PRODUCT_FALSE', checked: false }]]);
  expect(onRefresh).not.toHaveBeenCalled();

  await act(async () => answer({ code: 200, data: null }));
  expect(onRefresh).toHaveBeenCalledTimes(1);
  expect(screen.getByText('显示全部')).toBeTruthy();
  expect(screen.getByRole('switch', { checked: true })).toBeTruthy();

  // A refused write must leave the last accepted choice in place, so the text still reads 显示全部
  // after this tap on "off".
  update.mockResolvedValue({ code: 500, msg: '' });
  await act(async () => fireEvent.press(screen.getByRole('switch')));
  expect(update).toHaveBeenLastCalledWith({ config: 'SHOW_DISABLED_PRODUCT_FALSE', checked: true });
  expect(screen.getByText('显示全部')).toBeTruthy();
  const later = performance.now() + 400;
  jest.spyOn(performance, 'now').mockReturnValue(later);
  fireEvent.press(screen.getByText('显示停用货品'));
  expect(screen.queryByRole('switch')).toBeNull();
});

test('an unknown setting is no setting, and a tap asks for it again', async () => {
  // A reply without code 200 leaves the value undefined and brings a refusal, which turns the tap
  // into a retry instead of opening the panel.
  const view = jest.spyOn(apiService, 'viewStallConfig').mockResolvedValue({ code: 500, msg: '' });
  render(<ShowDisabledTitle type="SUPPLIER" />);
  await act(async () => undefined);
  view.mockResolvedValue({ code: 200, data: 'true' });
  await act(async () => fireEvent.press(screen.getByText('未加载，点击重试')));
  // `getByText` throws when the text is missing, so this line is itself the check.
  screen.getByText('显示全部');
});
