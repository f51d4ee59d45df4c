/*
 * Draws one of two toilet models in SVG, with gradients for the glaze, the lighter parts and the
 * shadow. `model` picks the shapes from `TOILETS` and, together with `close`, the part of the
 * drawing that is shown. That part also sets the height, so the caller gives just a width. A
 * further model needs an entry in `TOILETS`, `WIDE` and `CLOSE`.
 */
import { useId } from 'react';
import { View, type DimensionValue } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

interface ToiletPictureProps {
  /** "vB" lies flat, with a drawer for chips in its side; the standard one has a high back. */
  model: 'vB' | 'standard';
  /**
   * A number or a share such as '100%'; the height follows from the ratio of the chosen bounds.
   */
  width: DimensionValue;
  /** For small places. Else there is space around it, and it is two thirds as high as wide. */
  close?: boolean;
}

/**
 * View boxes as x, y, width and height. The flat model starts lower, at 28 instead of 6, so that
 * it too stands about in the middle of its 200.
 */
const WIDE = { vB: [0, 28, 300, 200], standard: [0, 6, 300, 200] } as const;
/**
 * Both end just below the shadow, whose lowest point is at 185: 68 + 120 = 188 and 20 + 166 = 186.
 * Shapes drawn outside these bounds would be cut off.
 */
const CLOSE = { vB: [50, 68, 207, 120], standard: [50, 20, 207, 166] } as const;

/** A toilet from the side. */
export function ToiletPicture({ model, width, close = false }: ToiletPictureProps) {
  const id = useId();
  // One id from `useId` serves three gradients, told apart by the name before it. Two toilets on a
  // page thus don't paint with each other's gradients.
  const [glaze, light, shade] = ['glaze', 'light', 'shade'].map((name) => `${name}${id}`);
  const body = `
<linearGradient id="${glaze}" x2="0" y2="1"><stop stop-color="#fff"/><stop offset=".55" stop-color="#f3f7f9"/><stop offset="1" stop-color="#cfdce2"/></linearGradient>
<linearGradient id="${light}" x2="0" y2="1"><stop stop-color="#fdfefe"/><stop offset="1" stop-color="#dbe6eb"/></linearGradient>
<radialGradient id="${shade}"><stop stop-color="#5b7682" stop-opacity=".32"/><stop offset="1" stop-color="#5b7682" stop-opacity="0"/></radialGradient>
<ellipse cx="152" cy="176" rx="104" ry="9" fill="url(#${shade})"/>
<g stroke="#c3d2d9" stroke-width=".8">${TOILETS[model](`url(#${glaze})`, `url(#${light})`)}</g>`;
  // A close standard one is 207 × 166, so at a width of 207 it is 166 high.
  const bounds = (close ? CLOSE : WIDE)[model];
  return (
    <View style={{ width, aspectRatio: bounds[2] / bounds[3] }}>
      <Drawing body={body} viewBox={bounds.join(' ')} />
    </View>
  );
}

/**
 * Functions instead of fixed strings, because the gradients' ids differ for each toilet drawn. The
 * shapes inherit a thin grey outline from the group around them, and those that should have none
 * say `stroke="none"`. Order matters: the seat and lid come after the bowl and cover its upper
 * edge.
 */
const TOILETS = {
  vB: (glaze: string, light: string) => `
<path fill="${glaze}" d="M62 104h184v58c0 8-5 13-13 13H128c-9 0-14-4-18-13-7-18-48-22-48-58z"/>
<path fill="#b9cad2" fill-opacity=".35" stroke="none" d="M62 104h184v6H63z"/>
<path fill="none" stroke="#36c3bf" stroke-width="2.2" stroke-linecap="round" d="M122 163c3 4 5 5 10 5h92"/>
<rect fill="${light}" x="176" y="74" width="72" height="31" rx="13"/>
<path fill="${light}" d="M66 95h112v9H64c-5 0-4-9 2-9z"/>
<path fill="#fff" d="M74 85c30-5 74-8 108-8 8 0 8 17 0 17H72c-7 0-6-8 2-9z"/>
<rect fill="#eef4f6" x="188" y="118" width="44" height="30" rx="7"/>
<path fill="none" stroke="#a9bec8" stroke-width="1.6" stroke-linecap="round" d="M198 126h16"/>
<g fill="#36c3bf" stroke="none"><circle cx="222" cy="126" r="2.2"/><circle cx="234" cy="88" r="2.4"/>
<rect x="198" y="134" width="24" height="6" rx="3" fill-opacity=".22"/><rect x="198" y="134" width="15" height="6" rx="3"/></g>`,

  standard: (glaze: string, light: string) => `
<rect fill="${light}" x="196" y="34" width="48" height="76" rx="9"/>
<rect fill="#fff" x="192" y="28" width="56" height="12" rx="6"/>
<path fill="${glaze}" d="M66 104h178v61c0 6-4 10-10 10H140c-8 0-11-4-14-12-6-18-60-20-60-59z"/>
<path fill="#b9cad2" fill-opacity=".35" stroke="none" d="M66 104h178v6H67z"/>
<path fill="${light}" d="M70 95h126v9H68c-5 0-4-9 2-9z"/>
<path fill="#fff" d="M182 95c4-22 6-44 7-60 0-7 9-7 9 0v60z"/>
<rect fill="#eef4f6" x="206" y="56" width="28" height="36" rx="6"/>
<path fill="none" stroke="#36c3bf" stroke-width="2.4" stroke-linecap="round" d="M213 66h14M213 74h14M213 82h8"/>`,
};
