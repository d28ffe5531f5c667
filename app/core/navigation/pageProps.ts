import type { ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';

export type PageNavigation = StackNavigationProp<ParamListBase>;

/** What a stack gives to each of its screens. */
export interface PageProps<Params extends object = object> {
  navigation: PageNavigation;
  route: { key: string; name: string; params?: Params };
}

/** Of a page that can't do without its parameters. */
export type PagePropsWith<Params extends object> = PageProps<Params> & { route: { params: Params } };
