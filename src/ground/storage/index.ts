export * from './AccountStorage';
export * from './FileStore';
export * from './KVStore';
export * from './NotificationCounter';
export * from './Preferences';
