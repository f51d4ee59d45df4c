import type { Answer } from '../server/answers';

export interface Cover {
  /** A drawing of 32 × 32. */
  body: string;
  hue: number;
}

/** What an article is about, on a quiet ground. */
export const coverPicture = ({ body, hue }: Cover): Answer => ({
  status: 200,
  type: 'image/svg+xml',
  body: `<svg xmlns="http://www.w3.org/2000/svg" width="640" height="360" viewBox="0 0 64 36">
<rect width="64" height="36" fill="hsl(${hue}, 60%, 88%)"/><circle cx="32" cy="18" r="15" fill="#fff" opacity=".6"/>
<g transform="translate(20 6) scale(.75)">${body}</g></svg>`,
});
