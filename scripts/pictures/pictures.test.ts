/*
 * Checks that the keys, the drawings and the files on disk agree. It reads the files but draws
 * nothing, so the picture script has to run first after a picture is added, renamed or removed.
 */
import { readdirSync, statSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { densityFile, findFaults, moving, stills } from './collect';

const root = join(__dirname, '..', '..');
const drawn = [
  ...stills.flatMap(({ file, densities }) => densities.map((density) => densityFile(file, density))),
  ...moving.map(({ file }) => file),
];

test('every key has its picture and every picture its key', () => {
  expect(findFaults()).toEqual([]);
});

test('the picture files are those that the script draws', () => {
  // The Set lists each folder once; a repeated folder would list its files twice and fail the
  // comparison.
  const present = [...new Set(drawn.map((file) => dirname(file)))].flatMap((folder) =>
    readdirSync(join(root, folder))
      .filter((name) => /\.(png|gif)$/.test(name))
      .map((name) => `${folder}/${name}`),
  );
  expect(present.sort()).toEqual([...drawn].sort());
});

test('the pictures stay small', () => {
  const sizes = drawn.map((file) => statSync(join(root, file)).size);
  expect(sizes.reduce((sum, size) => sum + size, 0)).toBeLessThan(4_000_000);
});
