/** What loads with the first account, beside its stores: the tabs, and all features with their screens. */
export { AppNavigator } from './AppNavigator';
export { features } from './features';
