// Writes the drawings of all icons, once more those of the start, and those of the health tags: npx tsx scripts/icons/drawIcons.ts
import { readFileSync, writeFileSync } from 'node:fs';

import { format, resolveConfig } from 'prettier';

import { iconSources, startIcons } from './iconSources';
import { tinted } from './ownDrawings';
import { tagSources } from './tagSources';

type Shape = [tag: string, attributes: Record<string, string>];

const header = `// Generated from the tables in scripts/icons. Change these, then run: npx tsx scripts/icons/drawIcons.ts
// Most drawings: Lucide, https://lucide.dev, ISC License, © Lucide Icons and Contributors; partly Feather, MIT, © Cole Bemis.
`;

export function drawIcons(sources: Record<string, string> = iconSources) {
  const lucide: Record<string, Shape[]> = JSON.parse(readFileSync('node_modules/lucide-static/icon-nodes.json', 'utf8'));

  function draw(source: string) {
    if (source.startsWith('<')) return source;
    const [name = '', manner] = source.split(' ');
    const shapes = lucide[name];
    if (!shapes) throw new Error(`Lucide has no icon ${name}.`);
    const drawing = shapes.map(toText).join('');
    return manner === 'tinted' ? tinted(drawing) : drawing;
  }

  return Object.fromEntries(Object.entries(sources).map(([name, source]) => [name, draw(source)]));
}

const toText = ([tag, attributes]: Shape) =>
  `<${tag} ${Object.entries(attributes)
    .map(([name, value]) => `${name}="${value}"`)
    .join(' ')}/>`;

async function write(path: string, code: string) {
  writeFileSync(path, await format(header + code, { ...(await resolveConfig(path)), parser: 'typescript' }));
}

async function main() {
  const drawings = drawIcons();
  const atStart = Object.fromEntries(startIcons.map((name) => [name, drawings[name]]));
  const names = `export const iconNames = '${Object.keys(drawings).join(' ')}'.split(' ');`;
  await write('src/common/img/iconDrawings.ts', `export const iconDrawings = ${JSON.stringify(drawings)};`);
  await write('src/common/img/startIcons.ts', `export const startDrawings = ${JSON.stringify(atStart)};\n\n${names}`);
  const tags = JSON.stringify(drawIcons(tagSources));
  await write('src/health_data/tags/tagImages.ts', `export const TagImages = ${tags};`);
}

if (process.argv[1] === __filename) void main();
