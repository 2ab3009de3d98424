import './src/host/install';
import { registerRootComponent } from 'expo';
import { createElement, startTransition } from 'react';
import { AppRegistry } from 'react-native';
import { App } from './src/start/App';
import { useTurn } from './src/start/useTurn';

/** Loads the application when it is shown: what the phone does in the background needs only the host. */
const Main = () => (useTurn() ? createElement(App) : null);

// The phone's own host starts the scripts under the product's name, Expo's under one of its own.
AppRegistry.registerComponent('Tarvo', () => Main);
// A browser may draw and answer between the parts of the first drawing.
startTransition(() => registerRootComponent(Main));
