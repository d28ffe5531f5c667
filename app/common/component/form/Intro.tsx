import { Component, cloneElement, createRef, type ReactElement, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { DEFAULT_GROUP, groupMap } from '@/common/novice/groupMap';

export interface IntroProps extends ViewProps {
  group?: string;
  step?: string | number;
  /** What the guide says about this view. */
  content?: ReactNode;
  disable?: boolean;
}

/** A view that a guide can light up. Several views may share a step; the one mounted last is shown. */
export class Intro extends Component<IntroProps> {
  /** The element drawn last, for the guide to draw once more. */
  html: ReactElement<ViewProps> | null = null;
  private readonly view = createRef<View>();
  private group = DEFAULT_GROUP;
  private step = '';

  override componentDidMount(): void {
    const { group, step, content, disable } = this.props;
    this.group = group || DEFAULT_GROUP;
    this.step = String(step);
    const steps = groupMap[this.group] ?? {};
    groupMap[this.group] = steps;
    const _index = (steps[this.step]?._index ?? 0) + 1;
    steps[this.step] = { content, disable, target: this, refTarget: this.view, _index };
  }

  override componentWillUnmount(): void {
    const steps = groupMap[this.group];
    const entry = steps?.[this.step];
    if (!steps || !entry) return;
    if (entry._index > 1) entry._index -= 1;
    else {
      delete steps[this.step];
      if (Object.keys(steps).length === 0) delete groupMap[this.group];
    }
  }

  setNativeProps(props: object): void {
    this.view.current?.setNativeProps(props);
  }

  measure(callback: Parameters<View['measure']>[0]): void {
    this.view.current?.measure(callback);
  }

  override render(): ReactNode {
    const { group, step, content, disable, children, ...rest } = this.props;
    const drawn = (
      // A view without a look of its own would be left out of the platform's tree and couldn't be measured.
      <View {...rest} collapsable={false}>
        {children}
      </View>
    );
    this.html = drawn;
    // The guide's copy must not take over the handle of the real view.
    return cloneElement(drawn, { ref: this.view } as Partial<ViewProps>);
  }
}
