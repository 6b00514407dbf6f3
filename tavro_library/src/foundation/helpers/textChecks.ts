/** A Saudi national id begins with 1, the residence permit of a foreign resident with 2. */
export const validateNumberIdFormat = (text: string) => /^[12][0-9]{9}$/.test(text);

const ATOM = '[^<>()[\\]\\\\.,;:\\s@"]+';
const QUOTED = '".+"';
const IP_ADDRESS = '\\[(?:[0-9]{1,3}\\.){3}[0-9]{1,3}\\]';
const DOMAIN = '(?:[a-zA-Z0-9-]+\\.)+[a-zA-Z]{2,}';

export const EMAIL_REGEX = new RegExp(
  `^(?:${ATOM}(?:\\.${ATOM})*|${QUOTED})@(?:${IP_ADDRESS}|${DOMAIN})$`,
);

export const isEmailValid = (value: unknown) => EMAIL_REGEX.test(String(value));

/** "******7890" */
export const maskAllButLastFour = (text: string) => text.replace(/.(?=.{4})/gs, '*');

/** Whether a list written as one text, such as "A|B|C", holds a member. */
export const stringIncludes = ({
  sentence,
  match,
  separator,
}: {
  sentence: string;
  match: string;
  separator: string;
}) => Boolean(sentence && match && separator) && sentence.split(separator).includes(match);

/** Whether a text doesn't begin with a whole number. */
export const isNaNumber = (text: string) => Number.isNaN(Number.parseInt(text, 10));
