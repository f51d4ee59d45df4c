/** The toilet from above, in 343 × 364. */
export const toiletDrawing = `
<g fill="#fff" fill-opacity=".5" stroke="#fff" stroke-width="3" stroke-linecap="round">
<rect x="60" y="14" width="223" height="84" rx="24"/>
<path fill="none" d="M84 84h175"/>
<path fill-rule="evenodd" d="M46 152c0-30 18-48 48-48h155c30 0 48 18 48 48 0 112-38 200-125.500 200S46 264 46 152zM98 176c0 78 22 138 73.500 138S245 254 245 176c0-24-14-36-36-36h-75c-22 0-36 12-36 36z"/>
<path fill-opacity=".15" stroke-opacity=".5" d="M112 180c0 70 18 120 59.500 120S231 250 231 180c0-18-10-26-26-26h-67c-16 0-26 8-26 26z"/>
</g>`;
