/*
 * Makes three pictures that explain the spectrum: the tab, the choice of a ring, and the lists.
 * Only the second depends on the window: its target starts at 346 less the window width and is 144
 * narrower than the window, so its right edge stays at 202. With a window of 375 that is left -29
 * and width 231.
 */
import type { GuidePicture } from './GuideCard';

const teal = '#00DCCA';

/**
 * Each ring is drawn twice, a thin line and a wide pale one as its glow. The radii are 12 apart
 * around 103 56, and the white dots of the first picture lie on the rings of 20, 32 and 44, so
 * they must move along with them.
 */
const rings = [
  ['#8FA8FF', 8],
  [teal, 20],
  ['#FDC91A', 32],
  ['#FA6B6B', 44],
]
  .map(
    ([color, radius]) =>
      `<circle cx="103" cy="56" r="${radius}" fill="none" stroke="${color}" stroke-width="2" stroke-opacity=".8"/>
<circle cx="103" cy="56" r="${radius}" fill="none" stroke="${color}" stroke-width="8" stroke-opacity=".15"/>`,
  )
  .join('');

/**
 * The path starts at 0 0, so a translate alone places it; the second picture puts that point at
 * 136 62, under the arrow.
 */
const finger =
  '<path fill="#fff" d="M0 0a4.5 4.5 0 0 1 9 0v13l9 2.500c3 .9 4.700 3.5 4.300 6.600L20.5 33H3L-6.5 20.500c-1.600-2.200.8-5 3.300-3.800L0 18.500z"/>';

/** Where the tab is, how to choose a ring, and how to read all of it as lists. */
export const spectrumGuide = (window: { width: number }): readonly GuidePicture[] => [
  {
    width: 238,
    height: 396,
    target: { end: 'bottom', left: 38, width: 56, height: 56 },
    title: '您的生命光谱',
    text: '每个光环代表一类数据：基因、检测、环境和状态。有了您的数据，光环就会亮起来。',
    drawing: `${rings}<circle cx="118" cy="43" r="3.5" fill="#fff"/><circle cx="71" cy="56" r="3.5" fill="#fff"/><circle cx="134" cy="87" r="3.5" fill="#fff"/>`,
  },
  {
    width: 238,
    height: 363,
    // From the second entry of the bar to its end.
    target: { end: 'top', left: 346 - window.width, width: window.width - 144, height: 32 },
    title: '逐个光环查看',
    text: '点按上方图标，或在光谱上左右滑动，切换光环；上下拖动，可以转动它。',
    drawing: `<g transform="translate(-60 0)">${rings}</g><path d="M112 40h62m-10-8 10 8-10 8" fill="none" stroke="${teal}" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/><g transform="translate(136 62)">${finger}</g>`,
  },
  {
    width: 242,
    height: 396,
    target: { end: 'bottom', left: 174, width: 58, height: 58 },
    title: '更喜欢看文字？',
    text: '点按这里，用列表查看同样的内容。再点一次，就回到光环。',
    drawing: [24, 50, 76]
      .map(
        (y, row) =>
          `<rect x="28" y="${y - 8}" width="150" height="20" rx="6" fill="#fff" fill-opacity=".1"/><circle cx="40" cy="${y + 2}" r="4" fill="${['#FA6B6B', '#FDC91A', teal][row]}"/><rect x="52" y="${y - 1}" width="${[48, 36, 56][row]}" height="6" rx="3" fill="#fff" fill-opacity=".7"/><rect x="148" y="${y - 1}" width="20" height="6" rx="3" fill="${['#FA6B6B', '#FDC91A', teal][row]}"/>`,
      )
      .join(''),
  },
];
