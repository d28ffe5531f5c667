import type { ComponentType } from 'react';
import { useFetched } from './useFetched';

/** A piece of a screen that is a file of its own in the browser. */
export class LazyPart<Props extends object> {
  /** Once it has been fetched. */
  atHand?: ComponentType<Props>;

  constructor(private readonly load: () => Promise<ComponentType<Props>>) {}

  /** Early, too: then it can be drawn at once. */
  readonly fetch = async (): Promise<ComponentType<Props>> => {
    this.atHand ??= await this.load();
    return this.atHand;
  };
}

/** Draws a part with `props`, and nothing until its code is there. Another part needs another key. */
export function FetchedPart<Props extends object>({ part, props }: { part: LazyPart<Props>; props: Props }) {
  const Part = useFetched(part.atHand, part.fetch);
  return Part ? <Part {...props} /> : null;
}
