/*
 * Keeps the features of the app from depending on each other in both directions. The sources are
 * read as plain text, a pattern picks out their imports, and each import that crosses from one
 * feature to another is filed under its direction. A pair is reported where both directions have
 * entries. One test runs this over the real app folder, the other over three small made-up files.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, posix, sep } from 'node:path';

/**
 * Packages don't match, as a path has to start with @/ or a dot. In '../order/a' the first group
 * takes '../order/' and the second 'a'; joined to the folder business/buyer they give
 * business/order/a.
 */
const importPattern = /\b(?:from|import|import\()\s*'(@\/|\.[^']*\/)([^']+)'/g;

/** The feature that a module of the app belongs to. */
const featureOf = (path: string) => path.match(/^(?:business\/(\w+)|(mini|printing|web|gallery))\//)?.[0];

/** Which features import each other, with the imports of both ways. Those of types count: both would be edited at once. */
function findPairs(sources: ReadonlyMap<string, string>): string[] {
  // Keyed by direction, such as "business/buyer/ business/order/", with a line of text for each
  // import.
  const imports = new Map<string, string[]>();
  for (const [path, text] of sources) {
    const from = featureOf(path);
    for (const [, start, rest] of from ? text.matchAll(importPattern) : []) {
      const target = start === '@/' ? rest : posix.join(dirname(path), start, rest);
      const to = featureOf(target);
      if (!to || to === from) continue;
      const way = `${from} ${to}`;
      imports.set(way, [...(imports.get(way) ?? []), `\n  ${path} imports ${target}`]);
    }
  }
  return [...imports].flatMap(([way, there]) => {
    const [from, to] = way.split(' ');
    // Both directions are in the map, so the comparison lets just the alphabetically first one
    // report the pair.
    const back = from < to && imports.get(`${to} ${from}`);
    return back ? [`${from} and ${to} import each other:${[...there, ...back].join('')}`] : [];
  });
}

const app = join(__dirname, '..', 'app');
const isApp = (path: string) => /\.tsx?$/.test(path) && !/(\.test\.tsx?|\/test[A-Z]\w*\.ts)$/.test(path);

test('what two features need of each other has moved to app/common/component/business/', () => {
  const paths = readdirSync(app, { recursive: true, encoding: 'utf8' }).map((path) =>
    path.replaceAll(sep, '/'),
  );
  const sources = new Map(paths.filter(isApp).map((path) => [path, readFileSync(join(app, path), 'utf8')]));
  expect(findPairs(sources)).toEqual([]);
});

test('features that import each other are found, by types and by code that comes later, too', () => {
  const sources = new Map([
    ['business/order/a.ts', "import type {\n  Buyer,\n} from '../buyer/b';\nimport { c } from './c';"],
    ['business/buyer/b.ts', "const open = () => import('../order/a');\nimport '../cashier/d';"],
    ['business/cashier/d.ts', "import { num } from '../../core/num';"],
  ]);
  // Buyer also imports cashier, but nothing comes back from there, so that isn't a pair.
  expect(findPairs(sources)).toEqual([
    'business/buyer/ and business/order/ import each other:' +
      '\n  business/buyer/b.ts imports business/order/a' +
      '\n  business/order/a.ts imports business/buyer/b',
  ]);
});
