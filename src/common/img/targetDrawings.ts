/**
 * Wraps bare shapes in a group that gives them all the same round line of 2, so that the drawings
 * look like one set. The lines take `currentColor`, and each target's `color` is kept beside its
 * `body`, not inside it: whoever draws the body has to set that colour, and may choose another.
 */
const inLines = (drawing: string) =>
  `<g fill="none" stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">${drawing}</g>`;

/** The ways to share, each in a colour of its own, so that they can be told apart at a glance. */
export const targetDrawings = {
  wxSession: {
    color: '#1E9E6A',
    body: inLines(
      '<path d="M3 16.3a2 2 0 0 1 .1 1.2L2 20.8A1 1 0 0 0 3.3 22l3.4-1a2 2 0 0 1 1.1.1 10 10 0 1 0-4.8-4.8"/><path d="M8.5 14a4.5 4.5 0 0 0 7 0"/><path d="M9 9.5v.01"/><path d="M15 9.5v.01"/>',
    ),
  },
  wxTimeline: {
    color: '#3E7BD6',
    body: inLines(
      '<path d="M18 21a8 8 0 0 0-16 0"/><circle cx="10" cy="8" r="5"/><path d="M22 20c0-3.4-2-6.5-4-8a5 5 0 0 0-.4-8.3"/>',
    ),
  },
  saveImage: {
    color: '#D9822B',
    body: inLines(
      '<path d="M10.3 21H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h14a2 2 0 0 1 2 2v8"/><path d="m6 21 7.5-7.5"/><path d="M18 16v6"/><path d="m15 19.5 3 3 3-3"/><circle cx="9" cy="9" r="2"/>',
    ),
  },
  copyUrl: {
    color: '#7A5BC4',
    body: inLines(
      '<path d="m11 6 1.5-1.5a5 5 0 0 1 7 7L18 13"/><path d="m13 18-1.5 1.5a5 5 0 0 1-7-7L6 11"/><path d="m9 15 6-6"/>',
    ),
  },
  scanCode: {
    color: '#117F7C',
    body: inLines(
      '<rect width="5" height="5" x="3" y="3" rx="1"/><rect width="5" height="5" x="16" y="3" rx="1"/><rect width="5" height="5" x="3" y="16" rx="1"/><path d="M21 16h-3a2 2 0 0 0-2 2v3"/><path d="M21 21v.01"/><path d="M12 7v3a2 2 0 0 1-2 2H7"/><path d="M3 12h.01"/><path d="M12 3h.01"/><path d="M12 16v.01"/><path d="M16 12h1"/><path d="M21 12v.01"/><path d="M12 21v-1"/>',
    ),
  },
};

/**
 * Follows from the keys above, so a new drawing is a valid id at once, and removing one makes its
 * remaining uses fail to compile.
 */
export type TargetId = keyof typeof targetDrawings;
