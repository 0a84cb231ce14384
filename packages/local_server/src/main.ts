/** Starts the server for `npm start`, with more sample data than in tests. */
import type { Account } from "./account";
import { listHints } from "./area";
import { createHome } from "./areas/buildings";
import { latestNews } from "./areas/news";
import { startLocalServer } from "./server";

/** Starts the server. `phones` are the phones that were signed in before a restart, so that they stay signed in. */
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
