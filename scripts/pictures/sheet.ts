/*
 * Lays rendered pictures out as one contact sheet, group by group, each picture with its key below
 * it. drawSheet collects SVG parts from top to bottom while `y` keeps the running height, and
 * drawCell embeds each bitmap as a PNG data URL. Only when the parts are joined is the whole sheet
 * rendered to a single bitmap.
 */
import { encodePng } from './png';
import { type Bitmap, outlineText, render } from './render';

export interface SheetGroup {
  title: string;
  pictures: readonly { key: string; bitmap: Bitmap }[];
}

const columns = 12;
const cellWidth = 112;
const cellHeight = 104;
const box = 64;
const margin = 24;

/** White pictures need a dark cell. */
function isLight({ pixels }: Bitmap): boolean {
  // Both sums are weighted by alpha, so soft edges count little and clear pixels not at all. A
  // wholly transparent picture compares 0 with 0 and keeps the white ground.
  let light = 0;
  let visible = 0;
  for (let at = 0; at < pixels.length; at += 4) {
    const alpha = pixels[at + 3] ?? 0;
    visible += alpha;
    if (Math.min(pixels[at] ?? 0, pixels[at + 1] ?? 0, pixels[at + 2] ?? 0) > 245) light += alpha;
  }
  return light > visible * 0.9;
}

function drawCell(key: string, bitmap: Bitmap, x: number, y: number): string {
  // The tighter limit wins: 64 high or 96 wide. A bitmap of 48 by 24 gets min(2.67, 2) = 2 and is
  // drawn 96 by 48.
  const factor = Math.min(box / bitmap.height, (cellWidth - 16) / bitmap.width);
  const width = bitmap.width * factor;
  const height = bitmap.height * factor;
  const data = encodePng(bitmap).toString('base64');
  const ground = isLight(bitmap) ? '#3D4654' : '#FFFFFF';
  const size = key.length > 22 ? 7 : 8.5;
  return `<rect x="${x + 3}" y="${y + 3}" width="${cellWidth - 6}" height="${box + 12}" rx="6" fill="${ground}"/>
<image x="${x + (cellWidth - width) / 2}" y="${y + 9 + (box - height) / 2}" width="${width}" height="${height}" href="data:image/png;base64,${data}"/>
<text x="${x + cellWidth / 2}" y="${y + box + 27}" font-size="${size}" fill="#444" text-anchor="middle" font-family="Noto Sans CJK SC">${key}</text>`;
}

/** Draws all pictures by group with their keys. */
export function drawSheet(groups: readonly SheetGroup[]): Bitmap {
  const parts: string[] = [];
  let y = margin;
  for (const { title, pictures } of groups) {
    parts.push(
      `<text x="${margin}" y="${y + 22}" font-size="16" font-weight="700" fill="#222" font-family="Noto Sans CJK SC">${title}</text>`,
    );
    y += 34;
    pictures.forEach(({ key, bitmap }, place) => {
      const row = Math.floor(place / columns);
      parts.push(drawCell(key, bitmap, margin + (place % columns) * cellWidth, y + row * cellHeight));
    });
    // A part-filled row takes its full height: 13 pictures need two rows, 2 * 104 + 20 = 228.
    // After the last group `y` is the height of the sheet.
    y += Math.ceil(pictures.length / columns) * cellHeight + 20;
  }
  const width = columns * cellWidth + 2 * margin;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${y}"><rect width="${width}" height="${y}" fill="#EEF1F5"/>${parts.join('')}</svg>`;
  return render(outlineText(svg), width, y);
}
