// npm start: the local server and the app on one machine, ready to be tried by hand.
import { installPackages, root } from "./prepare.mjs";

installPackages();
const { createServer } = await import("vite");
const { loadModule } = await import("./load_module.mjs");

const startService = async (port, phones) => {
  const { start } = await loadModule("packages/local_server/src/main.ts");
  return start(port, phones);
};
let service = await startService(Number(process.env.SERVER_PORT ?? 0));

process.env.VITE_SERVER_HOST = service.address;
const port = Number(process.env.PORT ?? 5173);
const app = await createServer({ configFile: `${root}vite.config.ts`, server: { port } });
await app.listen();

// An edit of the local server shows at once, too. What was changed there by hand is gone; who has signed in stays.
const serverFolder = `${root}packages/local_server/src`;
let restarting = Promise.resolve();
app.watcher.add(serverFolder).on("change", (path) => {
  if (path.startsWith(serverFolder)) restarting = restarting.then(restartService).catch(console.error);
});

async function restartService() {
  const { address, account } = service;
  await service.close();
  service = await startService(Number(new URL(address).port), account.phones);
}

console.log(`
  App      ${app.resolvedUrls.local[0]}
  Server   ${service.address}
  Account  "${service.account.login}" with "${service.account.password}", or none: "Explore Demo"

  ${service.hints.join("\n  ")}
`);
