import { loadFont } from '../../platform/loadFont';
import barlow from './Barlow-Medium.ttf';

/** Gives the family "DIN Pro" a free typeface of the same kind, cut down to Latin letters, digits and units. */
export const loadNumberFont = () => loadFont('DIN Pro', barlow);
