import { Drawing } from '../../../platform/views/Drawing';

/** Somebody, whoever it is. For a circle that it fills. */
export const Person = () => (
  <Drawing
    viewBox="0 0 72 72"
    body={`
<linearGradient id="share-person" x2="0" y2="1"><stop stop-color="#d5f4f2"/><stop offset="1" stop-color="#a6e4e1"/></linearGradient>
<circle cx="36" cy="36" r="36" fill="url(#share-person)"/>
<path fill="#fff" d="M11 62c2-13 12-19 25-19s23 6 25 19a36 36 0 0 1-50 0z"/><circle cx="36" cy="28" r="12.5" fill="#fff"/>`}
  />
);

/** Where a file goes in. */
export const Receiver = () => (
  <Drawing
    viewBox="0 0 24 24"
    body={`
<path fill="#d5f4f2" d="M2.5 14.5 5.6 6.8A2 2 0 0 1 7.5 5.500h9a2 2 0 0 1 1.9 1.300l3.1 7.700v4.500a2 2 0 0 1-2 2h-15a2 2 0 0 1-2-2z"/>
<path fill="#36c3bf" d="M2.5 14.500h5.200l1.3 2.500h6l1.3-2.500h5.200v4.500a2 2 0 0 1-2 2h-15a2 2 0 0 1-2-2z"/>
<path fill="none" stroke="#1b9c98" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round" d="M12 2.500v8M9 8l3 3 3-3"/>`}
  />
);
