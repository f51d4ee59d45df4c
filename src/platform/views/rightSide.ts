/** Where a thing on a turning ring comes in, is wholly there, begins to go and has gone, in degrees clockwise from the top. */
export const RIGHT_SIDE = [25, 35, 145, 155] as const;
