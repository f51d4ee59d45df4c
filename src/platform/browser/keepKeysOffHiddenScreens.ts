/**
 * A screen that another one covers is hidden from screen readers only. Without this, the Tab key would lead through all
 * that nobody sees, and Enter would press it.
 */
export function keepKeysOffHiddenScreens() {
  new MutationObserver((changes) => {
    for (const { target } of changes) if (target instanceof HTMLElement) target.inert = target.ariaHidden === 'true';
  }).observe(document, { subtree: true, attributeFilter: ['aria-hidden'] });
}
