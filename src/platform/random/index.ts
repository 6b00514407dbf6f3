// Browsers and Node bring `crypto` along.
export {};
