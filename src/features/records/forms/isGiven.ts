/** Whether a drink has this value. Nobody drinks nothing. */
export const isGiven = <Value extends string | number>(value?: Value): value is Value => Boolean(value) && Number(value) !== 0;
