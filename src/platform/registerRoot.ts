import { AppRegistry, type ComponentProvider } from 'react-native';

/** The system starts the component by itself. */
export const registerRoot = (name: string, provider: ComponentProvider) => void AppRegistry.registerComponent(name, provider);
