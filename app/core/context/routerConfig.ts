/** How the next stack change moves; written by the navigation tool just before it asks for the change. */
export interface RouterConfig {
  /** true slides vertically, a text names a transition style. */
  navMode: boolean | string;
  navNoAnimation: boolean;
}

export const routerConfig: RouterConfig = { navMode: false, navNoAnimation: false };
