/** Climbs the ladder, and rests below the introduction. */
export const climbingButton = {
  viewBox: '0 0 76 76',
  body: `<radialGradient id="climb-glow"><stop offset=".55" stop-color="#00DCCA" stop-opacity=".5"/><stop offset="1" stop-color="#00DCCA" stop-opacity="0"/></radialGradient>
<linearGradient id="climb-disc" x2=".4" y2="1"><stop stop-color="#8CFFF4"/><stop offset=".5" stop-color="#00DCCA"/><stop offset="1" stop-color="#009C94"/></linearGradient>
<circle cx="38" cy="38" r="38" fill="url(#climb-glow)"/><circle cx="38" cy="38" r="25" fill="#0d2b2a"/><circle cx="38" cy="38" r="22" fill="url(#climb-disc)"/>
<path d="M23 31a17 17 0 0 1 30 0c-8-5-22-5-30 0z" fill="#fff" fill-opacity=".35"/>
<path d="m29 43 9-9 9 9M32 50l6-6 6 6" fill="none" stroke="#fff" stroke-width="3.500" stroke-linecap="round" stroke-linejoin="round"/>`,
};

/** An action on its way to the button. */
export const flyingCircle = {
  viewBox: '0 0 76 76',
  body: `<radialGradient id="fly-glow"><stop stop-color="#fff"/><stop offset=".16" stop-color="#d6fffb"/><stop offset=".3" stop-color="#00DCCA" stop-opacity=".75"/><stop offset="1" stop-color="#00DCCA" stop-opacity="0"/></radialGradient>
<circle cx="38" cy="38" r="38" fill="url(#fly-glow)"/>`,
};

/** Opens the library of actions. */
export const library = {
  viewBox: '0 0 44 44',
  body: `<circle cx="22" cy="22" r="22" fill="#fff" fill-opacity=".12"/>
<path d="M12 18h20l-2 14a3 3 0 0 1-3 2.600H17a3 3 0 0 1-3-2.600z" fill="#00DCCA"/><path d="M12 18h20l-.7 5H12.700z" fill="#00a99c"/>
<circle cx="17" cy="13.500" r="3.500" fill="#fff"/><circle cx="26" cy="11" r="2.500" fill="#fff" fill-opacity=".7"/><path d="m18 28 3 3 6-6" fill="none" stroke="#fff" stroke-width="2.400" stroke-linecap="round" stroke-linejoin="round"/>`,
};

/**
 * `ground` holds the stops of the gradient and `edge` the colour of the border. `name` becomes
 * part of the gradient's id, so it has to differ between tiles drawn on the same page. The
 * rectangle is inset by half a unit, which keeps its border of width 1 inside the view box.
 */
const tile = (name: string, ground: string, edge: string) => ({
  viewBox: '0 0 72 96',
  body: `<linearGradient id="tile-${name}" x2=".3" y2="1">${ground}</linearGradient>
<rect x=".5" y=".5" width="71" height="95" rx="12" fill="url(#tile-${name})" stroke="${edge}"/>
<circle cx="36" cy="40" r="23" fill="#fff" fill-opacity=".07"/><circle cx="36" cy="40" r="29" fill="none" stroke="#fff" stroke-opacity=".06"/>`,
});

/** Behind the actions of the library. */
export const doneTile = tile(
  'done',
  '<stop stop-color="#00DCCA" stop-opacity=".75"/><stop offset="1" stop-color="#0b6f72" stop-opacity=".75"/>',
  '#5ff5e8',
);
/**
 * Opaque, whereas `doneTile` lets a quarter of what lies behind it through.
 */
export const openTile = tile('open', '<stop stop-color="#3a3c3d"/><stop offset="1" stop-color="#2b2c2d"/>', '#4a4c4d');

/**
 * Gives SVG text for a soft glow with sparks around the point (x, y). The gradient's id is built
 * from `x` alone, so bursts within one drawing need different values of it.
 */
function burst(x: number, y: number, reach: number, color: string, sparks: number) {
  const lines = Array.from({ length: sparks }, (_, spark) => {
    // Spreads the sparks evenly over the circle: 24 of them stand 15 degrees apart.
    const angle = (2 * Math.PI * spark) / sparks;
    // Four lengths take turns; with a reach of 66 they are 66, 40.9, 55.4 and 33. A number of
    // sparks divisible by 4 lets the pattern close without a break.
    const end = reach * [1, 0.62, 0.84, 0.5][spark % 4]!;
    // The point at distance `way` from the middle along this spark. In the first burst, spark 0
    // runs from 92 + 36.3 = 128.3 to 92 + 66 = 158, both at height 118.
    const at = (way: number) => `${(x + way * Math.cos(angle)).toFixed(1)} ${(y + way * Math.sin(angle)).toFixed(1)}`;
    // Begins at 55% of its length, which leaves the middle free for the glow. Each fourth spark,
    // from the first on, is white, and these are also the longest.
    return `<path d="M${at(end * 0.55)}L${at(end)}" stroke="${spark % 4 ? color : '#fff'}"/>`;
  });
  // The glow goes 15% beyond the longest spark. Strokes grow with the burst: a reach of 66 makes
  // them 1.8 wide, one of 124 makes them 3.4.
  return `<radialGradient id="burst-${x}"><stop stop-color="${color}" stop-opacity=".5"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>
<circle cx="${x}" cy="${y}" r="${reach * 1.15}" fill="url(#burst-${x})"/><g stroke-width="${(reach / 36).toFixed(1)}" stroke-linecap="round">${lines.join('')}</g>`;
}

/** What stays of the fireworks. */
export const restingFireworks = {
  viewBox: '0 0 375 375',
  body:
    burst(92, 118, 66, '#FFC36E', 24) +
    burst(292, 104, 58, '#FA6B6B', 24) +
    burst(278, 268, 50, '#A6B2FF', 20) +
    burst(186, 196, 124, '#00DCCA', 44),
};
