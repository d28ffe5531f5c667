import { RefreshControl, type RefreshControlProps } from 'react-native';
import { color } from '@/common/style/color';

/** The part of a list that the user pulls down to load it again. Goes into a list as its `refreshControl`. */
export function PullRefresh(props: RefreshControlProps) {
  return <RefreshControl colors={[color.text_green]} tintColor={color.text_green} {...props} />;
}
