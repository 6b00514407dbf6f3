import { type ApiResponse, HttpStatusCodeEnum, ResponseStatusEnum } from './apiResponse';
import { raise } from './raise';

/** What was answered, for who can't go on without it: rejects when the request has failed. */
export async function requireAnswer<Data>(pending: Promise<ApiResponse<Data>>): Promise<Data> {
  const response = await pending;
  return response.status === ResponseStatusEnum.SUCCESS ? response.data : raise();
}

/** Also rejects an answer without a body, unless its status says that there is nothing to tell. */
export async function requireBody<Data>(pending: Promise<ApiResponse<Data>>): Promise<Data> {
  const response = await pending;
  const isAnswered =
    response.status === ResponseStatusEnum.SUCCESS &&
    (response.data || response.statusCode === HttpStatusCodeEnum.NO_CONTENT);
  return isAnswered ? response.data : raise();
}
