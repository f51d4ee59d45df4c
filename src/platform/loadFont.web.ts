/** As a rule of the page, where captures find it. The browser fetches the file when a text needs it. */
export function loadFont(family: string, file: string | number) {
  const rule = document.createElement('style');
  rule.textContent = `@font-face { font-family: "${family}"; src: url("${file}"); font-display: swap; }`;
  document.head.append(rule);
}
