export * from './ExperimentsSettings';
export * from './ThemeSettings';
