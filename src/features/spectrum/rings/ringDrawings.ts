/*
 * Builds the SVG of the rings, the outer glow and the helix as strings. Most rings are a soft halo
 * with fine lines over it, and the lines take their colours from a gradient across the square.
 * Being lit decides between colours and gray and also weakens the light. The ids passed in must
 * differ between drawings, because the gradients are found by them.
 */
import { FIFTH_RING_SIZE, FOURTH_RING_SIZE, SECOND_RING_SIZE } from '../sizes';
import { CENTRE, glow, halo, ribbon, round, sheen } from './light';

/** The rings themselves. Each is given a name of its own for its colours, and most can be gray. */

const GRAY = ['#9AA2A2', '#5A6060', '#9AA2A2'] as const;

/**
 * One band describes the halo, which must share its radius with the lines to lie behind them.
 */
interface Band {
  radius: number;
  /** How far its light reaches, and how strong it is. */
  width: number;
  strength: number;
}

/**
 * The halo takes the middle colour. Unlit, it keeps a third of its strength: 0.3 becomes 0.1. Its
 * suffix leaves the bare id free for the gradient of the lines.
 */
const light = (id: string, [, middle]: readonly [string, string, string], isLit: boolean, { strength, ...band }: Band) =>
  halo(`${id}-halo`, middle, { ...band, strength: isLit ? strength : strength / 3 });

const lines = (id: string, colors: readonly string[], width: number, body: string) =>
  `${sheen(id, colors)}<g fill="none" stroke="url(#${id})" stroke-width="${width}">${body}</g>`;

export function factsRing(id: string, isLit: boolean) {
  const radius = SECOND_RING_SIZE / 2;
  // Without a grade above 0 there is neither halo nor silk, just a faint disc, so what follows
  // draws the lit ring.
  if (!isLit) return `<circle cx="${CENTRE}" cy="${CENTRE}" r="${radius}" fill="#fff" fill-opacity=".06"/>`;
  const colors = ['#D6FFF7', '#00DCCA', '#0A7FA8'] as const;
  // From the first thread to the last the swing falls from 4.5 to 1.125, while the phase moves on
  // by 150 degrees in eight steps of 18.75.
  const silk = ribbon({ radius, swing: 4.5, waves: 3, threads: 9, twist: 150 });
  return light(id, colors, isLit, { radius, width: 22, strength: 0.55 }) + lines(id, colors, 0.45, silk);
}

export function thirdRing(id: string, isLit: boolean) {
  const colors = isLit ? (['#7FA0FF', '#5B5CFF', '#C08CFF'] as const) : GRAY;
  // With a twist of 180 the last thread swings inwards where the first swings outwards, by 2.25
  // against 9.
  const silk = ribbon({ radius: 78, swing: 9, waves: 4, threads: 14, twist: 180 });
  return light(id, colors, isLit, { radius: 78, width: 20, strength: 0.3 }) + lines(id, colors, 0.45, silk);
}

export function surroundingsRing(id: string, isLit: boolean) {
  const radius = FOURTH_RING_SIZE / 2;
  const colors = isLit ? (['#B4F4FF', '#2F9BFF', '#35E0C0'] as const) : GRAY;
  // Left open on purpose: it is closed once as the plain circle and once with the attributes of
  // the scale, which override the stroke width of the group.
  const circle = `<circle cx="${CENTRE}" cy="${CENTRE}" r="${radius}"`;
  // A dash and its gap together take a 72nd of the circumference, which gives 72 ticks, 5 degrees
  // apart.
  const scale = `${circle} stroke-width="4" stroke-opacity=".7" stroke-dasharray=".4 ${(Math.PI * 2 * radius) / 72 - 0.4}"/>`;
  return light(id, colors, isLit, { radius, width: 12, strength: 0.35 }) + lines(id, colors, 0.8, `${circle}/>${scale}`);
}

export function risksRing(id: string, isLit: boolean) {
  const radius = FIFTH_RING_SIZE / 2;
  const colors = isLit ? (['#E4FDFF', '#3FEBFA', '#3C6BFF'] as const) : GRAY;
  const silk = ribbon({ radius, swing: 6, waves: 5, threads: 12, twist: 160 });
  return light(id, colors, isLit, { radius, width: 12, strength: 0.16 }) + lines(id, colors, 0.5, silk);
}

/** Around all rings. */
export const outerGlow = (id: string, isLit: boolean) =>
  glow(id, isLit ? '#3FEBFA' : '#7E8282', FIFTH_RING_SIZE / 2 + 14, [
    [0.65, 0],
    [0.85, 0.06],
    [1, 0],
  ]);

const STEPS = 60;

/** Two strands that wind around each other, in a square of 50. */
export function dnaHelix(id: string, isLit: boolean) {
  const [ink, shine] = isLit ? ['#E8FFFC', '#2FF0DC'] : ['#8A9292', '#8A9292'];
  // The sides 1 and -1 mirror each other about x = 25, while y runs from 9 to 41 over 1.3 turns.
  // At index 5 they stand at 28.9 and 21.1, both at y = 11.67.
  const at = (index: number, side: number) => ({
    x: round(25 + side * 6.2 * Math.sin((index / STEPS) * 2.6 * Math.PI)),
    y: round(9 + (index * 32) / STEPS),
  });
  // Each call begins with its own M, so the rungs can be joined into one path without lines
  // between them.
  const line = (points: { x: number; y: number }[]) => `M${points.map(({ x, y }) => `${x} ${y}`).join('L')}`;
  const strand = (side: number) => line(Array.from({ length: STEPS + 1 }, (_, index) => at(index, side)));
  const rungs = [5, 10, 18, 27, 32, 37, 46, 51, 56].map((index) => line([at(index, 1), at(index, -1)])).join('');
  // The middle is given because the default is the centre of the ring square, not of this one of
  // 50.
  const light = glow(
    id,
    shine,
    25,
    [
      [0, isLit ? 0.55 : 0.2],
      [0.6, isLit ? 0.16 : 0.06],
      [1, 0],
    ],
    { x: 25, y: 25 },
  );
  // The light comes first and so lies behind the strands. The tilt turns about the middle, which
  // keeps the helix centred.
  return `${light}<g transform="rotate(28 25 25)" fill="none" stroke="${ink}" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round">
<path d="${strand(1)}"/><path d="${strand(-1)}" stroke-opacity=".75"/><path d="${rungs}" stroke-width=".9" stroke-opacity=".6"/></g>`;
}
