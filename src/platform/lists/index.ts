import { InteractionManager } from 'react-native';

// Lists draw their next rows once the browser is idle, which it never is for who goes on scrolling: they
// stood before a blank page. With a limit, in milliseconds, rows are drawn in between.
InteractionManager.setDeadline(16);
