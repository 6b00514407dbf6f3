import { HomePage } from './HomePage';

/** The first tab of those who are signed in. */
export const Home = () => <HomePage />;
