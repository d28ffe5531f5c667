/*
 * Drives the banner and the advert page that it opens as one piece, with only the platform's web
 * view, analytics, the toast and the request replaced. The layer host is rendered beside the
 * banner because an advert is drawn there and not inside the banner. The tests play the hosted
 * page by calling the callbacks that the stubbed web view was last given.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text, View } from 'react-native';
import { Provider } from 'react-redux';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { leaveTopLayer } from '@/common/component/layers/layers';
import { apiService } from '@/core/api/apiService';
import { appBaseConfigInfo } from '@/core/context/appBaseConfigInfo';
import { createAppStore } from '@/core/store/createAppStore';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { WebView, type WebViewProps } from '@/platform/webView';
import { AdBanner, type AdBannerHandle, type AdBannerProps } from './AdBanner';

jest.mock('@/platform/analytics', () => ({ umAnalyticOnEvent: jest.fn() }));
jest.mock('@/platform/webView', () => ({ WebView: jest.fn() }));

/**
 * Holds the props of the latest render, so it has to be read again after each step that renders
 * anew.
 */
let view: WebViewProps | undefined;
jest.mocked(WebView).mockImplementation((props) => {
  view = props;
  return <View testID="page" />;
});
const toast = jest.spyOn(Toast, 'show').mockImplementation();

/**
 * The third address has a query of its own, which decides how further parameters are joined to it.
 */
const adverts = ['app-home-ad', 'app-home-ad-loan', 'sale?id=3'].map((pageUrl) => ({
  pageUrl,
  adImageUrl: 'a',
}));
const request = jest.spyOn(apiService, 'requestGetAdList');
const banner = createRef<AdBannerHandle>();

const Invitation = ({ onADPress }: { onADPress: () => void }) => <Text onPress={onADPress}>邀请</Text>;

async function open(props: Partial<AdBannerProps> = {}) {
  const { store } = await createAppStore();
  const navigation = { dispatch: jest.fn(), isFocused: () => true };
  render(
    <Provider store={store}>
      <AdBanner ref={banner} navigation={navigation} {...props} />
      <LayerHost />
    </Provider>,
  );
  // Lets the answer of the request settle, so that the list is drawn before a test presses
  // something.
  await act(async () => {});
}
const hasPage = () => screen.queryByTestId('page') !== null;

// Clearing the mocks forgets their calls but keeps their implementations, so the stubbed web view
// goes on working. The list is set again because a test may have replaced it.
beforeEach(() => {
  jest.clearAllMocks();
  appBaseConfigInfo.envName = 'portal';
  request.mockResolvedValue({ code: 200, data: adverts });
});
// Some tests end with their advert still open, and it must not lie over the next test.
afterEach(() => act(() => void leaveTopLayer()));

it('opens an advert above the screens until its page or the back key closes it', async () => {
  await open();
  fireEvent.press(screen.getAllByRole('button')[0]);
  expect(new URL(view?.uri ?? '').pathname).toBe('/app-home-ad');
  // `closeModal` is not among the common messages, so it reaches the advert's own handler,
  // provided that the sender counts as a page host.
  act(() => view?.onMessage?.('{"name":"closeModal"}', 'https://statistics.example.invalid'));
  expect(hasPage()).toBe(false);
  act(() => banner.current?.showAd('app-home-ad'));
  act(() => void leaveTopLayer());
  expect(hasPage()).toBe(false);
});

it('offers to close an advert that has led to a foreign page', async () => {
  await open();
  act(() => banner.current?.showAd('app-home-ad'));
  act(() => view?.onOwnPage?.(true));
  act(() => view?.onLoadEnd?.(true));
  expect(screen.queryByLabelText('关闭')).toBeNull();
  // The load has ended and the page is no longer an own one: both together bring up the button.
  act(() => view?.onOwnPage?.(false));
  fireEvent.press(screen.getByLabelText('关闭'));
  expect(hasPage()).toBe(false);
});

it('closes an advert whose page does not load', async () => {
  await open();
  act(() => banner.current?.showAd('app-home-ad'));
  act(() => view?.onLoadEnd?.(false));
  expect(hasPage()).toBe(false);
  expect(toast).toHaveBeenCalledWith('页面加载失败');
});

it.each([
  ['app-home-ad', 'inviteBuyerRepayHome'],
  ['app-home-ad-loan', 'inviteBuyerLoanHome'],
  ['sale?id=3', 'homeAd-sale?id=3'],
])('counts %s as %s', async (pageUrl, event) => {
  await open();
  act(() => banner.current?.showAd(pageUrl));
  expect(umAnalyticOnEvent).toHaveBeenCalledWith(event);
  // `app-home-ad` gets `?openType=app`, while `sale?id=3` gets `&openType=app`.
  expect(view?.uri).toContain(`${pageUrl}${pageUrl.includes('?') ? '&' : '?'}openType=app`);
});

it('opens only listed adverts by name, but any address that it is given', async () => {
  await open({ empty: true, noRequest: true });
  expect(request).not.toHaveBeenCalled();
  // The advert is in the prepared answer, but without a request the list stays empty and the name
  // isn't found.
  act(() => banner.current?.showAd('app-home-ad'));
  act(() => banner.current?.showAdWithUrl());
  expect(hasPage()).toBe(false);
  act(() => banner.current?.showAdWithUrl('app-home-ad'));
  expect(hasPage()).toBe(true);
});

it('shows the invitation of its owner, if there is one', async () => {
  await open({ selfCom: Invitation, umType: 'mine' });
  fireEvent.press(screen.getByText('邀请'));
  expect(umAnalyticOnEvent).toHaveBeenCalledWith('mine');
  screen.unmount();
  // An answer without data counts as an empty list.
  request.mockResolvedValue({ code: 200, data: null });
  await open({ selfCom: Invitation });
  expect(screen.queryByText('邀请')).toBeNull();
});
