import { type ApiResponse, ResponseStatusEnum } from './apiResponse';
import { raise } from './raise';

/** What was answered, for who can't go on without it: rejects when the request has failed. */
export async function requireAnswer<Data>(pending: Promise<ApiResponse<Data>>): Promise<Data> {
  const response = await pending;
  return response.status === ResponseStatusEnum.SUCCESS ? response.data : raise();
}
