// Draws the videos of the journey map and writes them anew, as they play: node scripts/videos/recordVideos.mjs
import { writeFileSync } from 'node:fs';

import { chromium } from '@playwright/test';

/**
 * Relative to the working directory, so the script has to be started from the root of the project.
 */
const OUT = 'src/features/journeys/map/videos';
const SIZE = { width: 390, height: 844 };

/** Each draws the moment `at`, in seconds, and looks the same whenever it runs. They run in the browser. */
const videos = {
  ground: { seconds: 8, bitsPerSecond: 350_000, draw: drawGround },
  fireworks: { seconds: 5, bitsPerSecond: 900_000, draw: drawFireworks },
};

/** Slow lights behind rising dust. All of it returns to where it began. */
function drawGround(context, { width, height }, at, seconds) {
  // One full circle over the length of the video. What depends on `turn` through sine or cosine is
  // therefore the same at the end as at the start.
  const turn = (2 * Math.PI * at) / seconds;
  context.globalCompositeOperation = 'source-over';
  context.fillStyle = '#131313';
  context.fillRect(0, 0, width, height);
  // Colours now add up, so overlapping lights grow brighter. The background needs `source-over`
  // before this, to wipe the previous frame.
  context.globalCompositeOperation = 'lighter';

  const lights = [
    { x: 0.2, y: 0.22, size: 0.75, color: '0,220,202', light: 0.3, phase: 0 },
    { x: 0.85, y: 0.38, size: 0.7, color: '40,110,190', light: 0.3, phase: 2 },
    { x: 0.45, y: 0.66, size: 0.62, color: '0,170,150', light: 0.2, phase: 4 },
  ];
  for (const { x, y, size, color, light, phase } of lights) {
    const [left, top] = [width * (x + 0.09 * Math.cos(turn + phase)), height * (y + 0.05 * Math.sin(turn + phase))];
    const glow = context.createRadialGradient(left, top, 0, left, top, width * size);
    const strength = light * (0.85 + 0.15 * Math.sin(turn + 2 * phase));
    // Fades with the square of the distance: a quarter of the strength halfway out and nothing at
    // the rim, so no edge shows.
    for (const [place, share] of [0.25, 0.5, 0.75, 1].map((place) => [place, (1 - place) ** 2])) {
      glow.addColorStop(place, `rgba(${color},${strength * share})`);
    }
    glow.addColorStop(0, `rgba(${color},${strength})`);
    context.fillStyle = glow;
    context.fillRect(0, 0, width, height);
  }

  for (let speck = 0; speck < 36; speck++) {
    // The share of the height already climbed. Even specks climb once per video and odd ones
    // twice; whole numbers bring each back to its start. Speck 1 begins at 0.618, and halfway
    // through, one climb later, is there again.
    const way = (((speck * 0.618) % 1) + ((1 + (speck % 2)) * at) / seconds) % 1;
    const x = width * ((speck * 0.7549) % 1) + 8 * Math.sin(turn + speck);
    // Invisible at the bottom and the top, which hides the jump from one to the other.
    context.fillStyle = `rgba(190,255,248,${0.5 * Math.sin(Math.PI * way)})`;
    context.beginPath();
    context.arc(x, height * (1 - way), 0.7 + (speck % 3) * 0.5, 0, 2 * Math.PI);
    context.fill();
  }
}

/** Rockets that rise, burst and fade, one after the other. */
function drawFireworks(context, { width, height }, at) {
  // A rocket lasts 0.5 + 1.7 = 2.2 seconds. The last starts at 2.7 and is gone at 4.9, just before
  // the video of 5 seconds ends.
  const RISE = 0.5;
  const BURN = 1.7;
  // `x` and `y` are shares of the picture and tell where the rocket bursts. The first starts
  // before zero, so the opening frame already shows it rising.
  const rockets = [
    { start: -0.2, x: 0.5, y: 0.3, size: 1, color: '0,220,202' },
    { start: 0.3, x: 0.22, y: 0.44, size: 0.8, color: '255,195,110' },
    { start: 0.6, x: 0.78, y: 0.24, size: 0.85, color: '250,107,107' },
    { start: 1.1, x: 0.32, y: 0.2, size: 0.9, color: '137,183,246' },
    { start: 1.4, x: 0.7, y: 0.47, size: 0.85, color: '0,220,202' },
    { start: 1.9, x: 0.2, y: 0.32, size: 0.8, color: '166,178,255' },
    { start: 2.2, x: 0.82, y: 0.3, size: 0.8, color: '255,195,110' },
    { start: 2.7, x: 0.5, y: 0.34, size: 1.3, color: '255,214,140' },
  ];
  context.globalCompositeOperation = 'source-over';
  context.fillStyle = '#0b0d0e';
  context.fillRect(0, 0, width, height);
  context.globalCompositeOperation = 'lighter';
  context.lineCap = 'round';

  // Draws each line twice, first four times as wide and faint, then thin at full strength, which
  // gives it a glow.
  const line = (from, to, color, light, thickness) => {
    for (const [wide, share] of [
      [4, 0.18],
      [1, 1],
    ]) {
      context.strokeStyle = `rgba(${color},${light * share})`;
      context.lineWidth = thickness * wide;
      context.beginPath();
      context.moveTo(...from);
      context.lineTo(...to);
      context.stroke();
    }
  };

  for (const { start, x, y, size, color } of rockets) {
    const age = at - start;
    const [left, top] = [width * x, height * y];
    if (age > 0 && age < RISE) {
      // Slows down towards the top: after half of the time the rocket has covered 1 − 0.5² = 75%
      // of the way.
      const heightAt = (share) => height + (top - height) * (1 - (1 - share) ** 2);
      line([left, heightAt(Math.max(0, age / RISE - 0.12))], [left, heightAt(age / RISE)], color, 0.8, 1.6);
    }
    const burning = age - RISE;
    // Skips rockets that have yet to burst as well as those burnt out, so `light` below stays
    // between 0 and 1.
    if (burning < 0 || burning > BURN) continue;

    const light = 1 - (burning / BURN) ** 2;
    const flash = context.createRadialGradient(left, top, 0, left, top, width * 0.5 * size);
    // The cube makes the flash fade sooner than the sparks: when `light` is 0.75, the flash is
    // down to 0.42 of its strength.
    flash.addColorStop(0, `rgba(${color},${0.5 * light ** 3})`);
    flash.addColorStop(1, `rgba(${color},0)`);
    context.fillStyle = flash;
    context.fillRect(0, 0, width, height);

    const SPARKS = 90;
    for (let spark = 0; spark < SPARKS; spark++) {
      const angle = (2 * Math.PI * spark) / SPARKS;
      // Between 35% and 100% of the full reach. The fractions of 0.618 scatter the sparks without
      // chance, so a given moment always looks the same.
      const reach = width * 0.42 * size * (0.35 + 0.65 * Math.sqrt((spark * 0.618) % 1));
      // Air slows the spark, which has covered about 95% of its way after one second, while the
      // fall grows with the square of time. Ages below zero count as zero, so a young spark's
      // trail begins at the burst.
      const placeAt = (age) => {
        const way = reach * (1 - Math.exp(-3 * Math.max(0, age)));
        return [left + way * Math.cos(angle), top + way * Math.sin(angle) + 46 * Math.max(0, age) ** 2];
      };
      const glitter = burning > 0.7 ? 0.6 + 0.4 * Math.sin(40 * burning + 7 * spark) : 1;
      const ink = spark % 4 ? color : '255,255,255';
      // A long faint trail covers the last quarter of a second, and a short bright one lies on top
      // at the tip.
      line(placeAt(burning - 0.25), placeAt(burning), ink, 0.35 * light, 1);
      line(placeAt(burning - 0.08), placeAt(burning), ink, light * glitter, 1.7);
    }
  }
}

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium-headless-shell' });
for (const [name, { seconds, bitsPerSecond, draw }] of Object.entries(videos)) {
  const page = await browser.newPage();
  // Puts the function into the page as source text. The drawing functions must therefore stand
  // alone: they cannot use this module's constants or imports.
  await page.addScriptTag({ content: `window.draw = ${draw}` });
  const bytes = await page.evaluate(record, { ...SIZE, seconds, bitsPerSecond });
  writeFileSync(`${OUT}/${name}.webm`, Buffer.from(bytes, 'base64'));
  await page.close();
}
await browser.close();

/** In the browser. */
async function record({ seconds, bitsPerSecond, ...size }) {
  const canvas = Object.assign(document.createElement('canvas'), size);
  const context = canvas.getContext('2d');
  // Gives the canvas its first picture before recording begins.
  window.draw(context, size, 0, seconds);
  const recorder = new MediaRecorder(canvas.captureStream(30), {
    mimeType: 'video/webm;codecs=vp9',
    videoBitsPerSecond: bitsPerSecond,
  });
  const parts = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);
  const isStopped = new Promise((resolve) => (recorder.onstop = resolve));

  recorder.start();
  const start = performance.now();
  await new Promise((resolve) => {
    function next() {
      // Goes by the real clock, so a slow machine drops frames but keeps the tempo, and recording
      // takes as long as the video plays.
      const at = (performance.now() - start) / 1000;
      if (at >= seconds) return resolve();
      window.draw(context, size, at, seconds);
      requestAnimationFrame(next);
    }
    next();
  });
  recorder.stop();
  // The recorder hands over its remaining data before it reports the stop; reading `parts` earlier
  // could lose the end.
  await isStopped;

  const reader = new FileReader();
  reader.readAsDataURL(new Blob(parts));
  await new Promise((resolve) => (reader.onload = resolve));
  // `evaluate` returns only values that can be serialised, so the bytes travel as base64, the part
  // of the data URL behind the comma.
  return reader.result.split(',')[1];
}
