/**
 * The most that the first start of a browser may come to, in multiples of the same start of a bare page. What both have
 * to do there, such as to read their scripts, depends on the machine in another way than all later work does.
 */
export const startGoals = {
  'Login screen on show, browser just started': 1.5,
  'The same, CPU slowed 4 times': 1.5,
} satisfies Record<string, number>;

/**
 * The most that each figure of `npm run measure` may come to. Times are multiples of what a bare page of the same
 * toolkits needs, so that they hold on any machine. A quiet one needs about a quarter less.
 */
export const timeGoals = {
  'Login screen loaded again, slowed 4 times': 1.7,
  "Figures of an owner's home, loaded again, slowed 4 times": 3.5,
  "An owner's home after its data": 1.4,
  "Figures of the smallest edition's home, loaded again, slowed": 2.7,
  "The smallest edition's home after its data": 0.7,
  'Counter on show after its data, slowed 4 times': 2.2,
  'The same with 5,000 goods and 20,000 buyers': 2.2,
  'From 开单 to goods in reach, answers after 150 ms, slowed': 3,
  'Catalogue of 5,000 goods': 1.4,
  'Form of its first goods': 1.2,
  'Own stock of 5,000 goods': 1.3,
  'Form for what has come in': 0.5,
  'Batch after 5,000 orders': 1.2,
  'Shift with its share of 5,000 orders': 1.5,
  'Search among the 5,000 goods of the catalogue': 0.5,
  'Category of 5,000 own goods': 0.5,
  'From 下单 to the pay screen after the answer, slowed 4 times': 1.7,
  'From 收银 to the next customer, the same way': 1.3,
  'Key on show at the pay screen, slowed 4 times': 0.25,
  'First letter of a search among 5,000 own goods, slowed': 0.5,
  'Each letter after it': 0.4,
  'Key on show, slowed 4 times': 0.25,
} satisfies Record<string, number>;

export const countGoals = {
  'Tasks over 50 ms while 5,000 orders scroll, slowed 4 times': 0,
  'KB of scripts before the first screen, gzipped': 330,
  'KB of all scripts, gzipped': 1500,
} satisfies Record<string, number>;
