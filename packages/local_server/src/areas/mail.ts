/** E-mails of the server. They aren't sent: `npm start` prints them, and tests read them from `account.mails`. */
import { defineArea } from "../area";
import type { Call } from "../router";

export interface Mail {
  to: string;
  text: string;
  /** A link that opens the app. */
  link: string;
}

declare module "../account" {
  interface Account {
    mails: Mail[];
    onMail?: (mail: Mail) => void;
  }
}

defineArea({ start: () => ({ mails: [] }) });

/**
 * Stores an e-mail and passes it to `onMail`. The link in the e-mail opens the app from which the request came, with
 * the parameters in `query`, such as a secret code.
 */
export function sendMail(
  { account, headers }: Call,
  to: string,
  text: string,
  query: Record<string, string>,
) {
  const mail = { to, text, link: `${headers.origin ?? ""}/?${new URLSearchParams(query)}` };
  account.mails.push(mail);
  account.onMail?.(mail);
}

export const createCode = () => crypto.randomUUID().slice(0, 8);
