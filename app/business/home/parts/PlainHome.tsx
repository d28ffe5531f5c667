import type { HomeBodyProps } from './HomeBodyProps';
import { HomeFrame } from './HomeFrame';
import { HomeHeader } from './HomeHeader';

const nothingToLoad = async () => undefined;

/** For roles whose figures the app doesn't show yet: their stall and the way to the counter. */
export const PlainHome = ({ navigation }: HomeBodyProps) => (
  <HomeFrame
    navigation={navigation}
    band={<HomeHeader navigation={navigation} hideMessage />}
    reload={nothingToLoad}
  />
);
