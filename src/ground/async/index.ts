export * from './assert';
export * from './AsyncLock';
export * from './Latch';
export * from './RepeatingTask';
export * from './time';
