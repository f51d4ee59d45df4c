/** Draws the people who stand in for missing pictures: `npx tsx scripts/icons/drawDefaultAvatars.ts`. */
import man from '@iconify-icons/fluent-emoji-flat/man-light';
import doctor from '@iconify-icons/fluent-emoji-flat/woman-health-worker-light';
import woman from '@iconify-icons/fluent-emoji-flat/woman-light';
import { chromium } from '@playwright/test';

const SIZE = 240;

const shoulders = (color: string) => `<path fill="${color}" d="M3 32c0-6 5-9 13-9s13 3 13 9z"/>`;
const placed = (body: string, scale: number, top: number) =>
  `<g transform="translate(${16 - 16 * scale} ${top}) scale(${scale})">${body}</g>`;

const people = {
  default_m: { ground: '#CDEFEC', body: shoulders('#36C3BF') + placed(man.body, 0.66, 4.6) },
  default_f: { ground: '#FFE3DE', body: shoulders('#FF9C91') + placed(woman.body, 0.66, 4.6) },
  default_doctor_f: { ground: '#DCE8FB', body: placed(doctor.body, 1, 3) },
};

async function draw() {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium-headless-shell' });
  const page = await browser.newPage({ viewport: { width: SIZE, height: SIZE } });
  for (const [name, { ground, body }] of Object.entries(people)) {
    await page.setContent(`<body style="margin:0;background:${ground}"><svg viewBox="0 0 32 32">${body}</svg>`);
    await page.screenshot({ path: `src/common/img/people/${name}.png` });
  }
  await browser.close();
}

void draw();
