import './src/host/install';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from './src/start/App';

// The phone's own host starts the scripts under the product's name, Expo's under one of its own.
AppRegistry.registerComponent('Tarvo', () => App);
registerRootComponent(App);
