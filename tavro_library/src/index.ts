export * from './foundation/languages';
