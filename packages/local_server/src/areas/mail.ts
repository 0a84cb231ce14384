/** E-mails of the server. They aren't sent but printed in the terminal. */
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
 * "Sends" an e-mail with a link to the app that has made the request. `query` holds the link's parameters, such as a
 * secret code.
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
