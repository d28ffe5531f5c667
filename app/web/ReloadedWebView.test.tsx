/*
 * Follows a hosted page through changes of its address, with the web view replaced by a stub that
 * draws nothing. No load ends by itself, so the test decides when each one arrives or fails and
 * reads from the stubs' addresses which pages are mounted.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { OpenPage, OpenPageContext } from '@/core/navigation/OpenPage';
import { createAppStore } from '@/core/store/createAppStore';
import { WebView } from '@/platform/webView';
import { ReloadedWebView } from './ReloadedWebView';

jest.mock('@/platform/webView', () => ({ WebView: jest.fn(() => null) }));

const renew = jest.fn();

test('the page on show stays until the next one is there, and one that was overtaken never shows', async () => {
  const { store } = await createAppStore();
  const opened = new OpenPage();
  const page = (id: number) => (
    <Provider store={store}>
      <OpenPageContext value={opened}>
        <ReloadedWebView
          navigation={{ dispatch: jest.fn() }}
          source={{ uri: `https://own.example/order?id=${id}` }}
          renew={renew}
        />
      </OpenPageContext>
    </Provider>
  );
  const views = () => screen.UNSAFE_getAllByType(WebView);
  const shown = () => views().map(({ props }) => new URL(props.uri).searchParams.get('id'));
  // Index 0 is the newest address, as the component lists the wanted page before the one on show.
  const load = (index: number, hasLoaded = true) => act(() => views()[index].props.onLoadEnd?.(hasLoaded));
  render(page(1));
  load(0);
  screen.rerender(page(2));
  expect(shown()).toEqual(['2', '1']);
  screen.rerender(page(3));
  expect(shown()).toEqual(['3', '1']);
  load(0);
  expect(shown()).toEqual(['3']);

  // Nor does one that fails.
  screen.rerender(page(4));
  load(0, false);
  // The failed page 4 draws a notice instead of a web view, which leaves 3 alone in the list.
  expect([shown(), opened.isOutdated()]).toEqual([['3'], true]);
  act(opened.retry);
  expect(renew).toHaveBeenCalledTimes(1);
});
