const DEFAULT_INTERVAL = 1000;

/**
 * Guards a handler against repeated taps: a call within `ms` after the last accepted one does nothing and
 * returns nothing. A dropped call doesn't prolong the wait.
 */
export const executeOnce = <Args extends unknown[], Result>(
  fn: (...args: Args) => Result,
  ms: number = DEFAULT_INTERVAL,
) => {
  let acceptedAt: number | undefined;
  return (...args: Args): Result | undefined => {
    const now = Date.now();
    // A clock that was set back would otherwise lock the handler until the old time comes round again.
    if (acceptedAt !== undefined && now >= acceptedAt && now - acceptedAt < ms) return undefined;
    acceptedAt = now;
    return fn(...args);
  };
};

/** The same guard for a method; each object counts for itself. */
export const executeOnceDecorator =
  (ms?: number) =>
  <Args extends unknown[], Result>(
    _target: object,
    _name: string | symbol,
    descriptor: TypedPropertyDescriptor<(...args: Args) => Result>,
  ): void => {
    const method = descriptor.value;
    if (!method) throw new TypeError('executeOnceDecorator guards methods only');
    const guards = new WeakMap<object, (...args: Args) => Result | undefined>();
    const guarded = function (this: object, ...args: Args) {
      const guard = guards.get(this) ?? executeOnce(method.bind(this), ms);
      guards.set(this, guard);
      return guard(...args);
    };
    // A dropped call returns nothing, which callers of a guarded handler don't use.
    descriptor.value = guarded as typeof method;
  };
