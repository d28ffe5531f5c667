/**
 * The most that each figure of `npm run measure` may come to; null is no goal. Set them from a quiet machine's figures.
 *
 * Times are multiples of what a bare page of the same toolkits needs, so that they hold on any machine.
 */
export const timeGoals = {
  'Login screen on show, browser just started': null,
  'The same, CPU slowed 4 times': null,
  'Login screen loaded again, slowed 4 times': null,
  "Figures of an owner's home, loaded again, slowed 4 times": null,
  "An owner's home after its data": null,
  "Figures of the smallest edition's home, loaded again, slowed": null,
  "The smallest edition's home after its data": null,
  'Counter on show after its data, slowed 4 times': null,
  'The same with 5,000 goods and 20,000 buyers': null,
  'From 开单 to goods in reach, answers after 150 ms, slowed': null,
  'Catalogue of 5,000 goods': null,
  'Form of its first goods': null,
  'Own stock of 5,000 goods': null,
  'Form for what has come in': null,
  'Batch after 5,000 orders': null,
  'Shift with its share of 5,000 orders': null,
  'Search among the 5,000 goods of the catalogue': null,
  'Category of 5,000 own goods': null,
  'From 下单 to the pay screen after the answer, slowed 4 times': null,
  'From 收银 to the next customer, the same way': null,
  'Key on show at the pay screen, slowed 4 times': null,
  'First letter of a search among 5,000 own goods, slowed': null,
  'Each letter after it': null,
  'Key on show, slowed 4 times': null,
} satisfies Record<string, number | null>;

export const countGoals = {
  'Tasks over 50 ms while 5,000 orders scroll, slowed 4 times': 0,
  'KB of scripts before the first screen, gzipped': null,
  'KB of all scripts, gzipped': null,
} satisfies Record<string, number | null>;
