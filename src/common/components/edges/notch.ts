/** The strips at the top and the bottom of a notched screen that content must keep clear of. */
export const TOP_DANGER_HEIGHT = 44;
export const BOTTOM_DANGER_HEIGHT = 34;

interface Size {
  width: number;
  height: number;
}

/** By the window's size, because the system does not say. */
export function isNotched(platformName: 'android' | 'ios', { width, height }: Size) {
  if (platformName !== 'ios') return false;
  const sides = `${Math.min(width, height)}x${Math.max(width, height)}`;
  return ['375x812', '414x896'].includes(sides) || [844, 926, 780].includes(height);
}

/** How far a view of a notched screen reaches into both strips. */
export function dangerPaddings({ y, height }: { y: number; height: number }, screenHeight: number) {
  return {
    top: Math.max(0, TOP_DANGER_HEIGHT - y),
    bottom: Math.max(0, y + height - (screenHeight - BOTTOM_DANGER_HEIGHT)),
  };
}
