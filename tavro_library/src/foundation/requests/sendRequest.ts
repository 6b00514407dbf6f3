import { ChannelEnum, LanguageEnum, SystemEnum } from '../configuration/clientValues';
import { getConfigs, isAppSystem } from '../configuration/configs';
import { type AnswerRule, leaveOutNulls, readAnswer } from './answers';
import {
  type ApiError,
  type ApiResponse,
  type ApiSuccess,
  ResponseStatusEnum,
} from './apiResponse';
import {
  type HttpAnswer,
  type HttpMethod,
  type PreparedRequest,
  type RequestHeaders,
  sendExternalRequest,
  sendSharedRequest,
} from './httpClient';
import { ErrorCodeEnum } from './requestValues';
import {
  cacheResponse,
  findCachedResponse,
  findCacheRule,
  getResponseCache,
} from './responseCache';

export interface RequestOptions {
  /** Replace default headers of the same name; null sends none. */
  headers?: RequestHeaders;
  /** Asks for the answer in this language instead of the user's. */
  language?: string;
  /** For addresses outside the back end: sends neither tokens nor client keys. */
  external?: boolean;
}

/** What every call says. */
export interface CallOptions extends RequestOptions {
  /** What the answer must be. One that isn't so is a failed call, whatever its status says. */
  answer: AnswerRule;
}

const systemChannels: Record<SystemEnum, ChannelEnum> = {
  [SystemEnum.WebPortal]: ChannelEnum.DIGWEB,
  [SystemEnum.AppAndroid]: ChannelEnum.DIGAPP,
  [SystemEnum.AppIOS]: ChannelEnum.DIGAPP,
};

const getSystemChannel = () => systemChannels[getConfigs().system] ?? ChannelEnum.DIGWEB;

const addRegion = (language: string) =>
  `${language}-${language.toLowerCase() === LanguageEnum.AR ? 'SA' : 'GB'}`;

const withFallback = (language: LanguageEnum) => `${addRegion(language)},${language};q=0.5`;

function getAcceptedLanguages(language?: string) {
  if (language) return addRegion(language);
  const userLanguage = getConfigs().language;
  return withFallback(userLanguage === LanguageEnum.AR ? LanguageEnum.AR : LanguageEnum.EN);
}

const NO_ANSWER: ApiError = { errorCode: ErrorCodeEnum.UNEXPECTED_ERROR };

const readError = (body: unknown): ApiError =>
  typeof body === 'object' && body !== null && !Array.isArray(body) ? { ...body } : {};

function toApiResponse(
  { isSuccess, status, headers, data: body }: HttpAnswer,
  isExpected: AnswerRule,
): ApiResponse {
  const answer = leaveOutNulls(body);
  const error = readError(answer);
  const data = isSuccess ? readAnswer(isExpected, answer) : undefined;
  // Some refusals come under a good status.
  if (isSuccess && !error.errorCode && isExpected(data, status))
    return { status: ResponseStatusEnum.SUCCESS, statusCode: status, data, headers };
  return {
    status: ResponseStatusEnum.ERROR,
    statusCode: status,
    headers,
    error: isSuccess ? { ...NO_ANSWER, ...error } : error,
  };
}

function keepByRule(
  cache: ReturnType<typeof getResponseCache>,
  url: string,
  answer: ApiSuccess<unknown>,
) {
  const rule = findCacheRule(url)?.duration;
  const duration = typeof rule === 'function' ? rule(answer.data) : rule;
  if (duration) cacheResponse(cache, url, answer, duration);
}

/**
 * Phones keep answers by their address, and would give one user those of another. Portals can't send
 * this: the gateway may not allow it to pages of elsewhere.
 */
const KEEP_NOTHING = { 'Cache-Control': 'no-cache, no-store' };

function send(request: PreparedRequest, isExternal = false) {
  if (isExternal) return sendExternalRequest(request);
  const headers = {
    ...request.headers,
    'X-Channel': getSystemChannel(),
    ...(isAppSystem() && KEEP_NOTHING),
  };
  return sendSharedRequest({ ...request, headers });
}

async function exchange(
  method: HttpMethod,
  url: string,
  body: unknown,
  { headers, language, external, answer }: CallOptions,
): Promise<ApiResponse> {
  const isGet = method === 'get';
  const cache = getResponseCache();
  const cached = isGet && findCachedResponse(cache, url);
  if (cached) return cached;

  const request: PreparedRequest = {
    method,
    url,
    body,
    headers: { ...headers, 'Accept-Language': getAcceptedLanguages(language) },
    timeout: getConfigs().timeoutRequestsInMilliseconds,
  };
  const response = toApiResponse(await send(request, external), answer);
  if (isGet && response.status === ResponseStatusEnum.SUCCESS) keepByRule(cache, url, response);
  return response;
}

/**
 * Never rejects: whatever goes wrong is in the result. The request leaves before the call returns,
 * so a sign-out can be sent and the tokens removed right after. `Data` is what the service answers;
 * the rule among the options holds it to the part that callers can't do without.
 */
async function sendRequest<Data>(
  method: HttpMethod,
  url: string,
  body: unknown,
  options: CallOptions,
): Promise<ApiResponse<Data>> {
  try {
    return (await exchange(method, url, body, options)) as ApiResponse<Data>;
  } catch {
    return { status: ResponseStatusEnum.ERROR, error: NO_ANSWER };
  }
}

export const httpGet = <Data>(url: string, options: CallOptions) =>
  sendRequest<Data>('get', url, undefined, options);

export const httpPost = <Data>(url: string, body: unknown, options: CallOptions) =>
  sendRequest<Data>('post', url, body, options);

/** Sends files. Whoever transmits the form adds its boundary to the type. */
export const postForm = <Data>(url: string, form: FormData, options: CallOptions) =>
  httpPost<Data>(url, form, {
    ...options,
    headers: { 'Content-Type': 'multipart/form-data', ...options.headers },
  });

export const httpPatch = <Data>(url: string, body: unknown, options: CallOptions) =>
  sendRequest<Data>('patch', url, body, options);

export const httpDelete = <Data>(url: string, options: CallOptions) =>
  sendRequest<Data>('delete', url, undefined, options);
