import { crc32, deflateSync } from 'node:zlib';

import { encode } from 'uqr';

const PIXELS_PER_SQUARE = 8;

/** A code as the data address of a PNG picture. */
export function pictureOfCode(text: string) {
  const { data, size } = encode(text, { ecc: 'M', border: 2 });
  const width = size * PIXELS_PER_SQUARE;
  const rows = data.flatMap((row) => {
    const pixels = row.flatMap((isDark) => Array<number>(PIXELS_PER_SQUARE).fill(isDark ? 0 : 255));
    return Array<number[]>(PIXELS_PER_SQUARE).fill([0, ...pixels]); // each begins with the number of its filter
  });
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(width, 4);
  header.writeUInt8(8, 8); // bits of grey
  const png = Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(Buffer.from(rows.flat()))),
    chunk('IEND', Buffer.alloc(0)),
  ]);
  return `data:image/png;base64,${png.toString('base64')}`;
}

function chunk(name: string, content: Buffer) {
  const length = Buffer.alloc(4);
  length.writeUInt32BE(content.length);
  const body = Buffer.concat([Buffer.from(name), content]);
  const checksum = Buffer.alloc(4);
  checksum.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, checksum]);
}
