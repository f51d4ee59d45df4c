/**
 * A browser scrolls also what hides its overflow, to bring a focused element into view. For a screen that is still
 * sliding in, that would leave it half beside the window.
 */
export function keepScreensInPlace() {
  document.addEventListener(
    'scroll',
    ({ target }) => {
      if (!(target instanceof HTMLElement) || target.scrollLeft === 0) return;
      const { overflowX, transform } = getComputedStyle(target);
      // Scroll views have a transform, also those that only the app itself may scroll.
      if (overflowX === 'hidden' && transform === 'none') target.scrollLeft = 0;
    },
    { capture: true, passive: true },
  );
}
