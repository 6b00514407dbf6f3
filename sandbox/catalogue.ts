import { offers, steps } from './seed/catalogue';

export const findOffer = (id: string) => offers.find((offer) => offer.id === id);

export const findStep = (id: string) => steps.find((step) => step.id === id);
