/** Numbers that an agent has uploaded, for whatever is to happen to all of them. */
export type NumberFile = { id: string; numbers: string[] };

/** Goes to every number of a file. */
export type BulkMessage = {
  id: string;
  createdAt: string;
  bulkFileId: string;
  /** What the agent has written, as it came. */
  content: object;
};

export type Tag = { id: string; name: string; [detail: string]: unknown };

/** Marks a customer. */
export type TagLink = { id: string; tagId: string; msisdn: string };

/** The numbers of a file that got a tag together. */
export type BulkTagLink = { id: string; createdAt: string; tagId: string; fileId: string };
