/**
 * A browser scrolls also what hides its overflow, to bring a focused element into view. For a screen that is still
 * sliding in, that would leave it half beside the window; a button in a sheet that has sunk would lift its screen.
 */
export function keepScreensInPlace() {
  document.addEventListener(
    'scroll',
    ({ target }) => {
      if (!(target instanceof HTMLElement) || (target.scrollLeft === 0 && target.scrollTop === 0)) return;
      const { overflow, transform } = getComputedStyle(target);
      // Scroll views have a transform, also those that only the app itself may scroll.
      if (overflow === 'hidden' && transform === 'none') target.scrollTo(0, 0);
    },
    { capture: true, passive: true },
  );
}
