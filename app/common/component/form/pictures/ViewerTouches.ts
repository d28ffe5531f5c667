import { clamp } from '@/core/clamp';

export interface Finger {
  pageX: number;
  pageY: number;
}

interface Size {
  width: number;
  height: number;
}

const LARGEST = 4;
/** Points that a finger may tremble during a tap. */
const TREMBLE = 8;
/** The part of the window that a swipe has to cover to reach the next picture. */
const SWIPE = 0.15;

const within = (value: number, limit: number) => clamp(value, -limit, limit);

function measure(fingers: readonly Finger[]) {
  const [one, two] = fingers;
  if (!one) return { x: 0, y: 0, spread: 0 };
  if (!two) return { x: one.pageX, y: one.pageY, spread: 0 };
  return {
    x: (one.pageX + two.pageX) / 2,
    y: (one.pageY + two.pageY) / 2,
    spread: Math.hypot(one.pageX - two.pageX, one.pageY - two.pageY),
  };
}

/** Turns the fingers on a row of pictures into the place of the row and the size of the current picture. */
export class ViewerTouches {
  /** Where the row and the current picture are, in points from their places at rest. */
  strip: number;
  x = 0;
  y = 0;
  scale = 1;

  private fingers = 0;
  private moved = false;
  /** Where the movement began, or went on with another number of fingers. */
  private from = { x: 0, y: 0, spread: 0, left: 0, top: 0, scale: 1, strip: 0 };

  constructor(
    private readonly window: Size,
    private readonly count: number,
    public current: number,
  ) {
    this.strip = this.place();
  }

  private place(): number {
    return -this.current * this.window.width;
  }

  start(fingers: readonly Finger[]): void {
    this.moved = false;
    this.begin(fingers);
  }

  private begin(fingers: readonly Finger[]): void {
    this.fingers = Math.min(2, fingers.length);
    this.from = { ...measure(fingers), left: this.x, top: this.y, scale: this.scale, strip: this.strip };
  }

  move(fingers: readonly Finger[]): void {
    if (Math.min(2, fingers.length) !== this.fingers) {
      this.moved = true;
      this.begin(fingers);
      return;
    }
    const { from, window } = this;
    const { x, y, spread } = measure(fingers);
    const dx = x - from.x;
    const dy = y - from.y;
    if (Math.hypot(dx, dy) > TREMBLE) this.moved = true;
    if (spread > 0 && from.spread > 0) {
      this.moved = true;
      this.scale = clamp((from.scale * spread) / from.spread, 1, LARGEST);
    }
    if (this.scale > 1) {
      // The picture can't be pushed off the screen.
      this.x = within(from.left + dx, ((this.scale - 1) * window.width) / 2);
      this.y = within(from.top + dy, ((this.scale - 1) * window.height) / 2);
    } else {
      this.x = 0;
      this.y = 0;
      if (this.fingers === 1 && this.moved) this.strip = from.strip + dx;
    }
  }

  /** The fingers have gone: the row comes to rest at the picture that it shows most of, or at the next one. */
  end(): 'tap' | 'moved' {
    if (!this.moved) return 'tap';
    const dragged = (this.strip - this.place()) / this.window.width;
    const step = Math.abs(dragged) < SWIPE ? 0 : -Math.sign(dragged);
    this.current = clamp(this.current + step, 0, this.count - 1);
    this.strip = this.place();
    return 'moved';
  }
}
