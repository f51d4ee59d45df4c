const CHOICES = '[role=checkbox], [role=radio], [role=tab]';

/** React Native's buttons answer to the space bar in a browser; what people tick or choose does so with this. */
export function chooseWithSpace() {
  document.addEventListener('keydown', (event) => {
    const { key, repeat, target } = event;
    if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(CHOICES)) return;
    event.preventDefault(); // it would scroll
    if (!repeat) target.click();
  });
}
