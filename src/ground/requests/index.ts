export { configuredServer } from '../releaseSettings';
export { CONFIG } from './config';
export { RequestError, isRefusal, unlessMissing, unlessRefused } from './errors';
export { isOutdated } from './inTurn';
export { isOwnPage } from './isOwnPage';
export { reasonOf } from './reasonOf';
export * from './request';
export * from './requestors';
export * from './siren';
