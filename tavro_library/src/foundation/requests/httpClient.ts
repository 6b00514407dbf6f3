import axios, { AxiosHeaders } from 'axios';
import type { ResponseHeaders } from './apiResponse';

export type HttpMethod = 'get' | 'post' | 'patch' | 'delete';

/** One that is null is not sent, whatever the default says. */
export type RequestHeaders = Record<string, string | null>;

export interface PreparedRequest {
  method: HttpMethod;
  url: string;
  body?: unknown;
  headers: RequestHeaders;
  /** In milliseconds. */
  timeout: number;
}

export interface HttpAnswer {
  /** Whether the status says that the request was carried out. */
  isSuccess: boolean;
  status: number;
  headers: ResponseHeaders;
  /** Nothing when the answer has no body. */
  data: unknown;
}

/** What a watcher learns of a request when it leaves. */
export interface WatchedRequest {
  url: string;
  /** The token that the request goes out with. */
  authorization?: string;
  /** Whether the caller gave that token for this one request, in place of the default one. */
  hasOwnAuthorization: boolean;
}

/**
 * Called when a request leaves, before the code that sent it goes on. What it returns is called
 * with the answer, good or failed, before the caller sees it; never, if no answer comes. So a
 * watcher can compare what held when the request left with what holds now.
 */
type RequestWatcher = (request: WatchedRequest) => ((answer: HttpAnswer) => void) | undefined;

const defaultHeaders = new AxiosHeaders();
const watchers = new Set<RequestWatcher>();

/** Sets headers for all later requests to the back end; one without a value is removed. */
export function setDefaultHeaders(headers: Record<string, string | undefined>) {
  for (const [name, value] of Object.entries(headers)) {
    if (value) defaultHeaders.set(name, value);
    else defaultHeaders.delete(name);
  }
}

export function getDefaultHeader(name: string) {
  const value = defaultHeaders.get(name);
  return typeof value === 'string' ? value : undefined;
}

/** Watches the requests on the shared client; returns what ends it, also for answers still to come. */
export function watchRequests(watcher: RequestWatcher) {
  watchers.add(watcher);
  return () => {
    watchers.delete(watcher);
  };
}

const readHeaders = (headers: object): ResponseHeaders =>
  Object.fromEntries(
    Object.entries(headers).map(([name, value]) => [name.toLowerCase(), String(value)]),
  );

async function transmit({ body, ...request }: PreparedRequest): Promise<HttpAnswer> {
  const { status, headers, data } = await axios.request<unknown>({
    ...request,
    data: body,
    validateStatus: null,
  });
  return {
    isSuccess: status >= 200 && status < 300,
    status,
    headers: readHeaders(headers),
    data: data === '' ? undefined : data,
  };
}

/** Sends a request with nothing but what it brings: no default headers, no watchers. */
export const sendExternalRequest = (request: PreparedRequest) => transmit(request);

/** Sends a request with the default headers, under the eyes of the watchers. */
export async function sendSharedRequest(request: PreparedRequest): Promise<HttpAnswer> {
  const headers = AxiosHeaders.concat(defaultHeaders, request.headers);
  const watched: WatchedRequest = {
    url: request.url,
    authorization: headers.get('Authorization')?.toString(),
    hasOwnAuthorization: AxiosHeaders.from(request.headers).has('Authorization'),
  };
  const watching = [...watchers].map((watcher) => ({ watcher, onAnswer: watcher(watched) }));
  const answer = await transmit({ ...request, headers: headers.toJSON(true) });
  for (const { watcher, onAnswer } of watching) if (watchers.has(watcher)) onAnswer?.(answer);
  return answer;
}
