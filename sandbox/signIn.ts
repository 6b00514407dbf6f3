export interface Tokens {
  authToken: string;
  authenticationToken: string;
}

/** Signs a number in at a running sandbox, from a device that it knows if one is given. */
export async function signIn(address: string, msisdn: string, deviceKey = ''): Promise<Tokens> {
  const authenticate = async (body: object) => {
    const response = await fetch(`${address}/gateway/tvr-exp-user-v1/users/authenticate?type=otp`, {
      method: 'POST',
      headers: { 'content-type': 'application/json', 'device-key': deviceKey },
      body: JSON.stringify(body),
    });
    return response.json();
  };
  const { temporaryToken } = await authenticate({ msisdn });
  const { code } = await (await fetch(`${address}/_sandbox/codes/${msisdn}`)).json();
  const { authorization, authenticationToken } = await authenticate({ temporaryToken, otp: code });
  return { authToken: authorization.token, authenticationToken };
}

/** What the app keeps of a user between two starts, under the name `secure:sessionData`. */
export const rememberedSession = async (address: string, msisdn: string) =>
  JSON.stringify({ ...(await signIn(address, msisdn)), savedEnv: 'DEV' });
