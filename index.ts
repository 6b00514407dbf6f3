import './src/platform/random';
import { registerRootComponent } from 'expo';
import { HeadlessCheck } from './src/app/App';
import { keepSplash } from './src/platform/splash';

keepSplash();
registerRootComponent(HeadlessCheck);
