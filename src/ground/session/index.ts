export * from './EventStream';
export * from './Session';
