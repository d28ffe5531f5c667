/*
 * Checks which animation `chooseTransition` picks from two flags and the page's params, and how
 * long a used flag lasts. The flags live in the shared `routerConfig`, so they are reset before
 * each test, and fake timers keep the delayed clearing from running on its own.
 */
import { routerConfig } from '../context/routerConfig';
import { chooseTransition } from './transitions';

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(routerConfig, { navMode: false, navNoAnimation: false });
});

test.each([
  ['nothing set', {}, undefined, 'slide_from_right'],
  ['a type without the mode', {}, { transitionType: 'forVertical' }, 'slide_from_right'],
  ['the mode alone', { navMode: true }, undefined, 'slide_from_bottom'],
  ['a mode with a name', { navMode: 'forInitial' }, {}, 'fade'],
  [
    'the type of the visible page over the name',
    { navMode: 'forInitial' },
    { transitionType: 'forVertical' },
    'slide_from_bottom',
  ],
  ['an unknown name', { navMode: 'forNobody' }, {}, 'default'],
  ['no animation', { navNoAnimation: true }, { transitionType: 'forVertical' }, 'none'],
  ['the mode over no animation', { navMode: true, navNoAnimation: true }, {}, 'slide_from_bottom'],
])('%s', (_case, flags, params, animation) => {
  Object.assign(routerConfig, flags);
  expect(chooseTransition(params).animation).toBe(animation);
});

// At 399 ms the flag still holds; one more clears it, and the next choice falls back to the
// horizontal slide.
test('a used flag is cleared 400 ms later, for ways back that do not pass the tool', () => {
  routerConfig.navMode = true;
  chooseTransition();
  jest.advanceTimersByTime(399);
  expect(routerConfig.navMode).toBe(true);
  jest.advanceTimersByTime(1);
  expect(chooseTransition().animation).toBe('slide_from_right');
});
