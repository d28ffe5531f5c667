import type { AppUnderTest } from './app';

/** The stall has chosen banners for all its transactions. Nobody has to close them. Call it before the login. */
export function endInBanners({ backend }: AppUnderTest, stallId: number): void {
  const configuration = backend.state.configurations.get(stallId);
  Object.assign(configuration?.config ?? {}, {
    enableShowShare: 'false',
    enableMemoShare: 'false',
    enableRepayShare: 'false',
    enableReturnOrderShare: 'false',
    enableReceiveBasket: 'false',
  });
}
