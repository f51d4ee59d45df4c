export const NORMAL = 'rgba(0,220,202,1)';
export const NORMAL_GROUND = 'rgba(0,220,202,0.1)';
const ABNORMAL = 'rgba(248,96,96,1)';
/** Of the line at the picked point. */
export const PICKED_LINE = 'rgba(204,204,204,1)';

/** The colour of a value of an index. */
export const levelColor = (isNormal: boolean) => (isNormal ? NORMAL : ABNORMAL);
