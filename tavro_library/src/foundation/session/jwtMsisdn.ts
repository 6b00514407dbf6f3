import { getRequestTokens } from './requestTokens';
import { findClaims } from './tokenClaims';

/** The number that requests go out for, also while no session could be made for it. */
export const getJWTMsisdn = () => findClaims(getRequestTokens().token)?.preferred_username ?? '';
