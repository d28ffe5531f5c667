import type { Place, Sight } from './look';

/** Ends the walk, or leads out of the app. */
const NEVER = /退出登录|注销|切换账号|^退出/;
/** What closes a page is pressed once nothing else is left on it, and what sends it off just before. */
const LAST = /返回|关闭|取消|^$/;
const LATE = /确定|保存|提交|下单|完成|收银$/;
/** Rows of one list look alike: after so many that have led to one page, or have stayed, the others aren't pressed. */
const ALIKE = { leading: 3, staying: 8 };
/** What leads to a page with something left on it is pressed again, but not for ever. */
const MOST_PRESSES = 12;

const order = ({ label }: Place) => (LAST.test(label) ? 2 : LATE.test(label) ? 1 : 0);
const keyOf = (title: string, { label }: Place) => `${title}|${label}`;
const kindOf = (title: string, { kind }: Place) => `${title}|${kind}`;

/** What was pressed on a walk, and where that has led. Pages are told apart by their titles. */
export class PressedPlaces {
  private readonly times = new Map<string, number>();
  private readonly alike = new Map<string, { target: string; times: number }>();
  private readonly leadsTo = new Map<string, string>();
  private readonly exhausted = new Set<string>();

  /** What to press next on a page; nothing once it has no more to show. */
  choose({ title, places }: Sight): Place | undefined {
    return places
      .filter((place) => this.isWorthIt(title, place))
      .sort((a, b) => order(a) - order(b) || this.countOf(title, a) - this.countOf(title, b))[0];
  }

  countOf(title: string, place: Place): number {
    return this.times.get(keyOf(title, place)) ?? 0;
  }

  add(title: string, place: Place): void {
    this.times.set(keyOf(title, place), this.countOf(title, place) + 1);
  }

  /** `target` is the page on show after the press. */
  learn(title: string, place: Place, target: string): void {
    if (target !== title) this.leadsTo.set(keyOf(title, place), target);
    const before = this.alike.get(kindOf(title, place));
    const times = before?.target === target ? before.times + 1 : 1;
    this.alike.set(kindOf(title, place), { target, times });
  }

  exhaust(title: string): void {
    this.exhausted.add(title);
  }

  private isWorthIt(title: string, place: Place): boolean {
    if (NEVER.test(place.label)) return false;
    const times = this.countOf(title, place);
    const target = this.leadsTo.get(keyOf(title, place));
    if (times > 0) return target !== undefined && !this.exhausted.has(target) && times < MOST_PRESSES;
    const known = this.alike.get(kindOf(title, place));
    return !known || known.times < (known.target === title ? ALIKE.staying : ALIKE.leading);
  }
}
