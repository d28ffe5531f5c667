/*
 * Runs from top to bottom as a script, with faults, total and groups as shared state. Drawings
 * become bitmaps and then PNG or GIF files, the modules follow and are formatted on disk, and the
 * sheet comes last, made from the bitmaps collected on the way. Faults are gathered and reported
 * at the end with exit code 1, after the files are written, whereas a thrown error stops the run
 * at once.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { densityFile, findFaults, moving, stills } from './collect';
import { encodeGif } from './gif';
import { writeModules } from './modules';
import { encodeFull, encodePng } from './png';
import { type Bitmap, outlineText, render } from './render';
import { drawSheet, type SheetGroup } from './sheet';

// Draws every picture of the app, the modules that name them and a sheet that shows them all.

const root = join(__dirname, '..', '..');
/**
 * In bytes for the whole set; pictures.test.ts holds the same number, so change both together.
 */
const largestSet = 4_000_000;
const largestPicture = 150_000;
/**
 * Posters are excused from the limit for one picture, yet their bytes still count towards the
 * total.
 */
const isPoster = (file: string) => /share_wechat_circle\/image\d+/.test(file);

const faults = findFaults();
let total = 0;

function write(file: string, content: Uint8Array | string): void {
  const path = join(root, file);
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, content);
}

function writePicture(file: string, content: Uint8Array): void {
  total += content.length;
  if (content.length > largestPicture && !isPoster(file))
    faults.push(`${file} takes ${content.length} bytes`);
  write(file, content);
}

const groups = new Map<string, { key: string; bitmap: Bitmap }[]>();

function show(key: string, file: string, bitmap: Bitmap): void {
  const folder = dirname(file);
  const group = groups.get(folder) ?? [];
  groups.set(folder, group);
  group.push({ key, bitmap });
}

for (const { key, file, width, height, densities, svg } of stills) {
  const outlined = outlineText(svg);
  for (const density of densities) {
    const bitmap = render(outlined, Math.round(width * density), Math.round(height * density));
    writePicture(densityFile(file, density), encodePng(bitmap));
    // The sheet shows each still once, at its highest density.
    if (density === Math.max(...densities)) show(key, file, bitmap);
  }
}
for (const { key, file, width, height, frames, delay } of moving) {
  const bitmaps = frames.map((frame) => render(outlineText(frame), width, height));
  writePicture(file, encodeGif(bitmaps, delay));
  const [first] = bitmaps;
  if (first) show(key, file, first);
}

const modules = Object.entries(writeModules());
for (const [file, content] of modules) write(file, content);
// The formatter works on files, so the modules must be written first. execFileSync throws if it
// fails, which ends the run before the sheet is drawn.
execFileSync('npx', ['biome', 'format', '--write', ...modules.map(([file]) => file)], {
  cwd: root,
  stdio: 'pipe',
});

const sheetGroups: SheetGroup[] = [...groups].map(([title, pictures]) => ({ title, pictures }));
// Goes through write and not writePicture, so the sheet doesn't count towards the size limits.
write('docs/pictures.png', encodeFull(drawSheet(sheetGroups)));

if (total > largestSet) faults.push(`All pictures together take ${total} bytes`);
console.log(`${stills.length + moving.length} pictures, ${Math.round(total / 1000)} KB`);
for (const fault of faults) console.error(fault);
process.exitCode = faults.length > 0 ? 1 : 0;
