import { StackRouter, type StackRouterOptions } from '@react-navigation/native';

/**
 * The toolkit's stack, but for one thing: a page that asks to be closed goes itself, wherever it lies, and never the one
 * above it. Asked again, it has gone already.
 */
export function pageRouter(options: StackRouterOptions): ReturnType<typeof StackRouter> {
  const stack = StackRouter(options);
  return {
    ...stack,
    getStateForAction(state, action, config) {
      if (action.type !== 'POP' || !action.source) return stack.getStateForAction(state, action, config);
      return stack.getStateForAction(state, { ...action, target: state.key }, config) ?? state;
    },
  };
}
