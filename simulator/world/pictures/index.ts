// Covers of 1280 × 720 and portraits, made of Fluent Emoji (MIT). They are PNG, since Android's `Image` cannot draw SVG.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Answer } from '../../server/answers';

export const pictureFile = (name: string) => readFileSync(join(__dirname, `${name}.png`));

/** What an article is about, on a quiet ground. */
export const coverPicture = (name: string): Answer => ({ status: 200, type: 'image/png', body: pictureFile(name) });
