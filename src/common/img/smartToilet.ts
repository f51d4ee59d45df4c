/** The toilet the app belongs to: 32 × 32 and flat like the other pictures of a scene. */
export const smartToilet = {
  body: `
<path fill="#9fc3cf" d="M11.5 22H25l-.6 6.6a1.5 1.5 0 0 1-1.5 1.4H13.3a1.5 1.5 0 0 1-1.5-1.3z"/>
<path fill="#b7d3dc" d="M22 14h5a3 3 0 0 1 3 3v5a5 5 0 0 1-5 5h-4V15z"/>
<path fill="#d5e8ee" d="M3 16h21v4a7 7 0 0 1-7 7h-4.5C7 27 3 22 3 16z"/>
<rect fill="#d5e8ee" x="22" y="1" width="5.5" height="15" rx="2.7"/>
<rect fill="#b7d3dc" x="25" y="3.5" width="1.2" height="9" rx=".6"/>
<rect fill="#36c3bf" x="1.5" y="14" width="23" height="3.2" rx="1.6"/>
<circle fill="#fff" cx="27.2" cy="19" r="1.1"/>`,
};
