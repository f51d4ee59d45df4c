/** Whether a record has this value. Nobody drinks nothing, or weighs nothing. */
export const isGiven = <Value extends string | number>(value?: Value): value is Value => Boolean(value) && Number(value) !== 0;
