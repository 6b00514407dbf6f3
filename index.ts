/*
 * Runs two platform modules before the app's own code, then registers the root component.
 */
import './src/platform/lists';
import './src/platform/random';
import { registerRootComponent } from 'expo';
import { HeadlessCheck } from './src/app/HeadlessCheck';
import { keepSplash } from './src/platform/splash';

keepSplash();
registerRootComponent(HeadlessCheck);
