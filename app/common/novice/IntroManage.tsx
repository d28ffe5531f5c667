import { cloneElement, createRef, type ReactElement } from 'react';
import { StyleSheet, type ViewProps, type ViewStyle } from 'react-native';
import { onBackKey } from '@/platform/backKey';
import { type Layer, openLayer } from '../component/layers/layers';
import { Loading } from '../component/loading.screen/Loading';
import { DEFAULT_GROUP, groupMap, type IntroEntry } from './groupMap';
import { IntroModal, type IntroModalProps } from './IntroModal';
import { type Box, MARGIN } from './markLayout';

export { DEFAULT_GROUP, groupMap } from './groupMap';

export interface IntroOptions extends Omit<IntroModalProps, 'close'> {
  /** The views to show, by the name under which they are registered. */
  group?: string;
  /** The last step is followed by the first one. */
  loop?: boolean;
  startIndex?: number;
  /** Called after the guide has gone, by whatever way. */
  stop?: () => void;
}

export const DEFAULTOPTIONS: IntroOptions = { group: DEFAULT_GROUP };

const DISMISS_AFTER = 4000;
const TOOLTIP_DELAY = 100;

type Timer = ReturnType<typeof setTimeout>;

/** Darkens the app and lights up one registered view at a time, or hangs a caller's content on it. */
export class IntroManage {
  private static instance?: IntroManage;

  private options = DEFAULTOPTIONS;
  private entries: Record<string, IntroEntry> = {};
  private steps: string[] = [];
  private current = 0;
  private layer: Layer | null = null;
  private readonly mask = createRef<IntroModal>();
  private dismissTimer?: Timer;
  private stepTimer?: Timer;
  private tooltipTimer?: Timer;

  static getInstance(): IntroManage {
    IntroManage.instance ??= new IntroManage();
    return IntroManage.instance;
  }

  private constructor() {
    // Stays for good. The key goes on to whoever else listens.
    onBackKey(() => {
      this.clickStop();
      return false;
    });
  }

  setup(options: IntroOptions = {}): void {
    // Nothing could remove the mask of a guide that is forgotten here.
    if (this.layer) this.stop();
    this.options = { ...DEFAULTOPTIONS, ...options };
    this.entries = groupMap[this.options.group ?? DEFAULT_GROUP] ?? {};
    this.steps = Object.keys(this.entries).sort();
    this.current = this.options.startIndex ?? 0;
  }

  start(): void {
    if (!this.viewOf(this.current)) {
      // A mask with nothing on it would only be in the way; the caller hears that it is over.
      this.stop();
      return;
    }
    if (!this.layer) {
      const { group, loop, startIndex, stop, ...look } = this.options;
      const mask = <IntroModal ref={this.mask} {...look} close={this.clickStop} />;
      this.layer = openLayer('guide', mask, { leave: this.clickStop });
    }
    this.cleartTimers();
    if (this.options.location !== 'autoBottom') this.dismissTimer = setTimeout(this.clickStop, DISMISS_AFTER);
    this.stepTimer = setTimeout(() => this.toStep(this.current));
  }

  stop(): void {
    this.cleartTimers();
    this.layer?.close();
    this.layer = null;
    this.current = 0;
    this.options.stop?.();
  }

  clickStop = (): void => {
    Loading.hidden();
    this.stop();
  };

  prev(): void {
    if (this.current > 0) this.toStep(this.current - 1);
    else if (this.options.loop) this.toStep(this.steps.length - 1);
  }

  next(): void {
    if (this.current < this.steps.length - 1) this.toStep(this.current + 1);
    else if (this.options.loop) this.toStep(0);
  }

  private entryOf(index: number): IntroEntry | undefined {
    return this.entries[this.steps[index] ?? ''];
  }

  /** The view may have gone since it was registered. */
  private viewOf(index: number) {
    return this.entryOf(index)?.refTarget.current;
  }

  toStep(index: number): void {
    this.current = index;
    const entry = this.entryOf(index);
    const view = this.viewOf(index);
    const layer = this.layer;
    if (!entry || !view || !layer) return;
    this.mask.current?.show(null);
    view.measureInWindow((left, top, width, height) => {
      if (this.layer === layer && this.current === index) this.light(entry, { left, top, width, height });
    });
  }

  private light(entry: IntroEntry, box: Box): void {
    const { left, top, width, height } = box;
    const step = this.current + 1;
    this.mask.current?.toggleTooltip(false);
    this.mask.current?.animateMove({
      left: left - MARGIN,
      top: top - MARGIN,
      width: width + 2 * MARGIN,
      height: height + 2 * MARGIN,
    });
    clearTimeout(this.tooltipTimer);
    this.tooltipTimer = setTimeout(() => {
      this.mask.current?.show({ copy: copyOf(entry.target.html, box), step, content: entry.content, box });
      this.mask.current?.toggleTooltip(true);
    }, TOOLTIP_DELAY);
  }

  cleartTimers(): void {
    clearTimeout(this.dismissTimer);
    clearTimeout(this.stepTimer);
    clearTimeout(this.tooltipTimer);
  }
}

/** The same view without what put it in its place on its own screen: the copy has a place already. */
function copyOf(html: ReactElement<ViewProps> | null, { width, height }: Box): ReactElement | null {
  return html && cloneElement(html, { style: [html.props.style, styles.inPlace, { width, height }] });
}

const noMargin: ViewStyle = {
  margin: 0,
  marginHorizontal: 0,
  marginVertical: 0,
  marginTop: 0,
  marginRight: 0,
  marginBottom: 0,
  marginLeft: 0,
};

const styles = StyleSheet.create({
  inPlace: { ...noMargin, position: 'absolute', top: 0, left: 0 },
});
