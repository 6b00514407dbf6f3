import { createStore } from 'tavro_library';

/** An order that can still go through, of which whoever buys anew has to know. */
export const earlierOrder = createStore<'atBank' | 'atWallet' | 'unclear' | undefined>(undefined);
