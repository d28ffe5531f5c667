/*
 * Shows the launch screen until two independent starts are done: a Redux store exists and the
 * environment has a name. Then it mounts the app's container and the layer host under one
 * provider. A resetVrnStore event builds a further store, seeded with what untoldRefusal makes of
 * the last store's user state, and puts it beneath the mounted tree.
 */
import { useEffect, useRef, useState } from 'react';
import { Provider } from 'react-redux';
import { AppContainer } from './AppContainer';
import { LayerHost } from './common/component/layers/LayerHost';
import { appBaseConfigInfo } from './core/context/appBaseConfigInfo';
import { askNativeVersion } from './core/context/nativeVersion';
import { FailureBoundary } from './core/navigation/FailureBoundary';
import { FailureNotice } from './core/navigation/FailureNotice';
import { createAppStore } from './core/store/createAppStore';
import type { AppStore } from './core/store/types';
import { setChineseDates } from './dateLocale';
import { LaunchScreen } from './LaunchScreen';
import { untoldRefusal } from './login/state';
import { deviceEvents } from './platform/deviceEvents';
import { vrnEnv } from './platform/vrnEnv';

const RETRY_AFTER = 1000;

/** The environment selects the backend: without its name the app can't go on. */
async function askEnvName(): Promise<string> {
  try {
    const name = await vrnEnv.getEnvName();
    if (name) return name;
  } catch (error) {
    console.warn('The environment is unknown', error);
  }
  // Reached after a throw as well as after an empty name. An empty string tells the caller to try
  // again.
  return (await askNativeVersion())?.envName ?? '';
}

/** The start of everything: holds the store, which every logout replaces by a new one. */
export function Root() {
  const [store, setStore] = useState<AppStore>();
  const lastStore = useRef<AppStore>(undefined);
  const [hasEnvName, setHasEnvName] = useState(false);

  useEffect(() => {
    const setupStore = async () => {
      // The first run has no last store, so user stays undefined and createAppStore gets no
      // starting state at all.
      const user = lastStore.current && untoldRefusal(lastStore.current.getState().user);
      const created = await createAppStore(user && { user });
      lastStore.current = created.store;
      setStore(created.store);
    };
    setChineseDates();
    void setupStore();
    const subscription = deviceEvents.addListener('resetVrnStore', setupStore);
    return () => subscription.remove();
  }, []);

  useEffect(() => {
    let retry: ReturnType<typeof setTimeout>;
    const initEnvName = async () => {
      const name = await askEnvName();
      // Set before the state changes, so that the name is in place when the container first
      // renders.
      appBaseConfigInfo.envName = name;
      // The next attempt is timed only once this one has ended, so two never run side by side.
      if (name) setHasEnvName(true);
      else retry = setTimeout(initEnvName, RETRY_AFTER);
    };
    void initEnvName();
    return () => clearTimeout(retry);
  }, []);

  if (!store || !hasEnvName) return <LaunchScreen />;
  return (
    <FailureBoundary fallback={FailureNotice}>
      {/* Only the store changes under the container. Mounted anew, it would start the app again, for ever. */}
      <Provider store={store}>
        <AppContainer />
        <LayerHost />
      </Provider>
    </FailureBoundary>
  );
}
