/*
 * Ends a call by throwing an exception that already carries its JSON answer, with helpers for
 * missing fields and unknown things.
 */
import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

/** The body of every refused call. */
type ErrorBody = {
  errorCode: string;
  errorMessage: string;
  description?: string;
  referenceError?: string;
  errorReference?: string;
  remainingAttempts?: number;
  lockPeriod?: number;
  nativeCode?: string | number;
};

export const refuse = (status: ContentfulStatusCode, body: ErrorBody): never => {
  // The response needs the status as well, since Response.json would make it 200 by itself.
  throw new HTTPException(status, { res: Response.json(body, { status }) });
};

export const refuseMissing = (fields: readonly string[]) =>
  refuse(400, {
    errorCode: 'APIM-40000',
    errorMessage: `Mandatory data missing: ${fields.join(', ')}`,
  });

export const refuseUnknown = (what: string) =>
  refuse(404, { errorCode: '404', errorMessage: `${what} not found` });
