// Writes the drawings of all icons: npx tsx scripts/icons/drawIcons.ts
import { readFileSync, writeFileSync } from 'node:fs';

import { format, resolveConfig } from 'prettier';

import { iconSources } from './iconSources';
import { tinted } from './ownDrawings';

type Shape = [tag: string, attributes: Record<string, string>];

const target = 'src/common/img/iconDrawings.ts';
const header = `// Generated from scripts/icons/iconSources.ts. Change that, then run: npx tsx scripts/icons/drawIcons.ts
// Most drawings: Lucide, https://lucide.dev, ISC License, © Lucide Icons and Contributors; partly Feather, MIT, © Cole Bemis.
`;

export function drawIcons() {
  const lucide: Record<string, Shape[]> = JSON.parse(readFileSync('node_modules/lucide-static/icon-nodes.json', 'utf8'));

  function draw(source: string) {
    if (source.startsWith('<')) return source;
    const [name = '', manner] = source.split(' ');
    const shapes = lucide[name];
    if (!shapes) throw new Error(`Lucide has no icon ${name}.`);
    const drawing = shapes.map(write).join('');
    return manner === 'tinted' ? tinted(drawing) : drawing;
  }

  return Object.fromEntries(Object.entries(iconSources).map(([name, source]) => [name, draw(source)]));
}

const write = ([tag, attributes]: Shape) =>
  `<${tag} ${Object.entries(attributes)
    .map(([name, value]) => `${name}="${value}"`)
    .join(' ')}/>`;

async function main() {
  const code = `${header}export const iconDrawings = ${JSON.stringify(drawIcons())};`;
  writeFileSync(target, await format(code, { ...(await resolveConfig(target)), parser: 'typescript' }));
}

if (process.argv[1] === __filename) void main();
