/** The reader that starts tests with a finger: 32 × 32 and flat like the other pictures of a scene. */
export const fingerprintReader = {
  body: `
<rect fill="#9fc3cf" x="5" y="3" width="22" height="27" rx="6"/>
<rect fill="#d5e8ee" x="5" y="2" width="22" height="26" rx="6"/>
<circle fill="#fff" cx="16" cy="12.5" r="7.5"/>
<g fill="none" stroke="#36c3bf" stroke-width="1.2" stroke-linecap="round">
<path d="M11.2 13.5v-1a4.8 4.8 0 0 1 9.6 0v1.5M13.4 16.2v-3.7a2.6 2.6 0 0 1 5.2 0v3.2M16 12.6v4.6"/></g>
<rect fill="#36c3bf" x="9" y="22.5" width="6" height="2.6" rx="1.3"/>
<rect fill="#b7d3dc" x="17" y="22.5" width="6" height="2.6" rx="1.3"/>`,
};
