/** E-mails of the service. They go nowhere; whoever tries the app by hand reads them where the server runs. */
import { defineArea } from "../area";
import type { Call } from "../router";

export interface Mail {
  to: string;
  text: string;
  /** Opens the app. */
  link: string;
}

declare module "../account" {
  interface Account {
    mails: Mail[];
    onMail?: (mail: Mail) => void;
  }
}

defineArea({ start: () => ({ mails: [] }) });

/** The link starts the app that has asked, with a code that only the e-mail tells. */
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
