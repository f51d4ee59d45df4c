import { readFileSync } from 'node:fs';

import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';

prepareZXingModule({
  overrides: { wasmBinary: new Uint8Array(readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm'))).buffer },
});

/** What a camera reads in a picture. */
export async function readCode(picture: Uint8Array) {
  const [code] = await readBarcodes(picture, { formats: ['QRCode'] });
  return code?.text;
}
