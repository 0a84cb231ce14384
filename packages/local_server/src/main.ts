/** Starts the server for development and prints what can be tried. */
import type { Account } from "./account";
import { listHints } from "./area";
import { createHome } from "./areas/buildings";
import { latestNews } from "./areas/news";
import { startLocalServer } from "./server";

/** `phones` are those that were signed in before a restart. */
export async function start(port: number, phones?: Account["phones"]) {
  const server = await startLocalServer({ port });
  server.addLargeBuilding(300);
  const { address, account, close } = server;
  if (phones) account.phones = phones;
  account.news = latestNews;
  if (process.env.VITE_EDITION === "residential") account.buildings.unshift(createHome());
  account.onMail = ({ to, text, link }) => console.log(`\n  Mail to ${to}: ${text}\n  ${link}\n`);
  return { address, account, close, hints: listHints(account) };
}
