import { AppRegistry, type ComponentProvider } from 'react-native';

export function registerRoot(name: string, provider: ComponentProvider) {
  AppRegistry.registerComponent(name, provider);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
