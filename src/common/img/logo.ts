/** The mark of 澜栖, a drop that holds a wave, in a space of 24 × 24. */
export const dropPath = 'M12 22a7 7 0 0 0 7-7c0-2-1-3.9-3-5.5s-3.5-4-4-6.5c-.5 2.5-2 4.9-4 6.5S5 13 5 15a7 7 0 0 0 7 7z';
export const waterPath = 'M5 15c2.3-1.8 4.7-1.5 7 .3s4.7 1.8 7-.3a7 7 0 0 1-14 0z';

/** The mark on its tile, as a whole picture for the browser's tab and the start of the app. */
export const logoSvg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64">
<linearGradient id="sea" x2=".6" y2="1"><stop stop-color="#5ddad2"/><stop offset="1" stop-color="#1fa8a6"/></linearGradient>
<rect width="64" height="64" rx="15" fill="url(#sea)"/>
<g transform="translate(8 6.5) scale(2)" fill="none" stroke="#fff" stroke-width="1.5" stroke-linejoin="round">
<path d="${dropPath}"/><path d="${waterPath}" fill="#fff" stroke="none"/></g></svg>`;
