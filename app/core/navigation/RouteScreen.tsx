import { useState } from 'react';
import { PressGround } from '@/common/component/press/PressGround';
import { ConfigGate } from './ConfigGate';
import { FailedPage } from './FailedPage';
import { FailureBoundary } from './FailureBoundary';
import { fetchScreen, screenAtHand } from './fetchScreen';
import { LateScreen } from './LateScreen';
import { OpenPage, OpenPageContext } from './OpenPage';
import { isPageOpen } from './pageEntries';
import type { PageProps } from './pageProps';
import { useFetched } from './useFetched';

function FetchedScreen(props: PageProps) {
  const { name } = props.route;
  const Screen = useFetched(screenAtHand(name), () => fetchScreen(name));
  return Screen ? <Screen {...props} /> : <LateScreen {...props} />;
}

/** Shows the screen of its route, and a way back where it fails to draw. */
export function RouteScreen(props: PageProps) {
  const [page] = useState(() => new OpenPage());
  return (
    <OpenPageContext value={page}>
      <FailureBoundary fallback={(failure) => <FailedPage {...props} {...failure} />}>
        <PressGround isOpen={() => isPageOpen(props.route.key)}>
          <ConfigGate route={props.route.name}>
            <FetchedScreen {...props} />
          </ConfigGate>
        </PressGround>
      </FailureBoundary>
    </OpenPageContext>
  );
}
