/*
 * Builds small SVG drawings as strings, each with the viewBox its coordinates belong to. The basic
 * shapes are drawn around their own origin, placed through moved, and wrapped by pale for fills or
 * lines for strokes. Everything is painted in currentColor and differs only in opacity, so one
 * colour set from outside tints a whole picture.
 */
import { moved } from '../../common/img/moved';
import type { DrawingProps } from '../../platform/views/Drawing';

/** For the lower right corner of a coloured card: draw it in white. */
export type ReportPicture = Pick<DrawingProps, 'body' | 'viewBox'>;

/**
 * The opacity is inherited by each shape, not applied to the group as a whole, so overlapping
 * shapes look denser where they meet.
 */
const pale = (opacity: number, shapes: string) => `<g fill="currentColor" fill-opacity="${opacity}">${shapes}</g>`;
const lines = (width: number, shapes: string) =>
  `<g fill="none" stroke="currentColor" stroke-opacity=".6" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round">${shapes}</g>`;

const drop = '<path d="M0 0c2 11 8 17 14 23a20 20 0 1 1-28 0C-8 17-2 11 0 0z"/>';
const heart =
  '<path d="M0 74C-50 38-66 18-66-8c0-20 15-34 33-34 14 0 26 8 33 20 7-12 19-20 33-20 18 0 33 14 33 34 0 26-16 46-66 82z"/>';
/**
 * These shapes carry their own fill-opacity, which overrides the inherited one; that is why the
 * tube keeps its .18, .4 and .55 inside pale(1).
 */
const tube =
  '<path fill-opacity=".18" d="M-12-38h24v66a12 12 0 0 1-24 0z"/><path fill-opacity=".4" d="M-12-2c8-5 16 5 24 0v30a12 12 0 0 1-24 0z"/><rect x="-16" y="-42" width="32" height="7" rx="3.5" fill-opacity=".55"/>';

export const urinalysisDecoration: ReportPicture = {
  viewBox: '0 0 160 120',
  body:
    pale(0.16, `${moved(112, 22, 1.7, drop)}${moved(58, 62, 0.9, drop)}`) +
    pale(0.12, '<path d="M0 120c24-26 52-24 80-14s54 8 80-6v20z"/>') +
    lines(3, '<path d="M126 78a18 18 0 0 1-14 10"/>'),
};

export const urinalysisBackground: ReportPicture = {
  viewBox: '0 0 80 90',
  body: pale(1, `<g transform="rotate(18 46 46)">${moved(46, 48, 1, tube)}</g>`) + pale(0.35, moved(16, 48, 0.5, drop)),
};

/**
 * Two columns of 6 by 6 panes, with rows 14 apart. windows(52, 64, 3) puts panes at x 52 and 65,
 * in rows at y 64, 78 and 92.
 */
const windows = (x: number, y: number, rows: number) =>
  Array.from({ length: rows }, (_, row) => `<path d="M${x} ${y + row * 14}h6v6h-6zM${x + 13} ${y + row * 14}h6v6h-6z"/>`).join(
    '',
  );

/**
 * All three blocks end at y 128, below the 120 of the viewBox, so their rounded lower corners fall
 * outside the picture.
 */
export const officeDecoration: ReportPicture = {
  viewBox: '0 0 160 120',
  body:
    pale(0.14, '<rect x="44" y="52" width="36" height="76" rx="4"/><rect x="76" y="20" width="38" height="108" rx="4"/>') +
    pale(0.14, '<rect x="110" y="44" width="38" height="84" rx="4"/>') +
    pale(0.4, windows(52, 64, 3) + windows(85, 34, 5) + windows(119, 57, 4)),
};

export const officeBackground: ReportPicture = {
  viewBox: '0 0 80 90',
  body:
    pale(0.2, '<rect x="8" y="34" width="64" height="46" rx="8"/>') +
    lines(4, '<path d="M28 33v-6a6 6 0 0 1 6-6h12a6 6 0 0 1 6 6v6M14 58h14l5-9 8 17 6-12 3 4h16"/>'),
};

export const ecgPicture: ReportPicture = {
  viewBox: '0 0 160 170',
  body: pale(0.16, moved(92, 84, 1, heart)) + lines(5, '<path d="M8 92h44l10-18 16 44 18-72 14 58 8-12h42"/>'),
};
