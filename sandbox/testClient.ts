/*
 * Gives tests an HTTP client for a sandbox that acts as one user at a time. The returned functions
 * share the headers variable: signing in replaces it, each call sends it, and signOut empties it.
 * Two users at once need two clients, which can share a running sandbox.
 */
import { startSandbox, type Sandbox } from './server';

type Answer<T> = { status: number; headers: Headers; body: T };

/** A sandbox, unless one runs already, with the calls that tests make again and again. */
export const startTestClient = async (running?: Sandbox) => {
  const sandbox = running ?? (await startSandbox());
  let headers: Record<string, string> = {};

  const call = async <T>(method: string, path: string, body?: unknown): Promise<Answer<T>> => {
    const response = await fetch(sandbox.address + path, {
      method,
      headers: { ...headers, 'content-type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    // An empty body, as with status 204, would make JSON.parse throw, so it becomes undefined.
    const text = await response.text();
    return {
      status: response.status,
      headers: response.headers,
      body: (text ? JSON.parse(text) : undefined) as T,
    };
  };

  const codeOf = async (msisdn: string) =>
    (await call<{ code: string }>('GET', `/_sandbox/codes/${msisdn}`)).body.code;

  const authenticate = <T>(body: object) =>
    call<T>('POST', '/gateway/tvr-exp-user-v1/users/authenticate?type=otp', body);

  /** Sends the tokens that it gets from now on; gives the claims of the session token. */
  const signInWith = async (proof: object) => {
    const { authorization, authenticationToken } = (
      await authenticate<{ authorization: { token: string }; authenticationToken: string }>(proof)
    ).body;
    headers = { Authorization: authorization.token, authenticationToken };
    return claimsOf(authorization.token);
  };

  /** Agents are known by more than their number. */
  const signIn = async (
    msisdn: string,
    deviceHeaders: Record<string, string> = {},
    identity: object = { msisdn },
  ) => {
    // This drops the tokens of an earlier user. The device headers go with both authenticate
    // calls, and then the new tokens replace them.
    headers = deviceHeaders;
    const { temporaryToken } = (await authenticate<{ temporaryToken: string }>(identity)).body;
    return signInWith({ temporaryToken, otp: await codeOf(msisdn) });
  };

  const signOut = () => {
    headers = {};
  };

  // close stops the sandbox even if it was passed in, which ends it for other clients too.
  return {
    address: sandbox.address,
    call,
    authenticate,
    codeOf,
    signIn,
    signInWith,
    signOut,
    close: sandbox.close,
  };
};

/**
 * Decodes the middle one of the dot-separated parts and checks no signature; a token without a dot
 * makes JSON.parse throw.
 */
export const claimsOf = (token: string) =>
  JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString());
