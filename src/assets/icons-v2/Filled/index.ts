export { default as FilledCheckCircle } from './check-circle.png';
export { default as FilledLockOpen } from './lock-open.png';
export { default as FilledQuestion } from './question.png';
