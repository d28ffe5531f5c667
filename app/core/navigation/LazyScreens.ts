import type { ComponentType } from 'react';
import type { RouteName } from './routes';

/** Each screen asks for parameters of its own. `RouteParams` makes sure that whoever opens it gives them. */
export type Screen = ComponentType<never>;

/** A feature's screens by route. Each is a file of its own in the browser, loaded when it is first shown. */
export type LazyScreens = Partial<Record<RouteName, () => Promise<Screen>>>;
