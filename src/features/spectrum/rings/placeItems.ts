import type { SpectrumItem } from '../spectrumData';
import { pointAt } from './light';

export interface PlacedItem {
  item: SpectrumItem;
  /** In degrees, clockwise from the top. */
  angle: number;
  x: number;
  y: number;
}

type PlaceItems = (items: readonly SpectrumItem[]) => PlacedItem[];

const placed = (item: SpectrumItem, angle: number, radius: number): PlacedItem => ({ item, angle, ...pointAt(angle, radius) });

export const evenly =
  (radius: number): PlaceItems =>
  (items) =>
    items.map((item, index) => placed(item, (360 * index) / items.length, radius));

/** Each has a sector of its own, and keeps clear of the item before it as long as there is room. */
export const atRandom =
  (radius: number, clearance: number): PlaceItems =>
  (items) => {
    const spacing = (2 * Math.asin(clearance / radius) * 180) / Math.PI;
    const sector = 360 / items.length;
    return items.map((item, index) => {
      const offset = Math.floor(Math.random() * (sector - spacing)) + spacing;
      return placed(item, Math.trunc(sector * index + offset), radius);
    });
  };
