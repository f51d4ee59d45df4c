export { CONFIG } from './config';
export { RequestError } from './errors';
export * from './request';
export * from './requestors';
export * from './siren';
