// npm start: runs the app and the local server for development.
import { installPackages, root } from "./prepare.mjs";

installPackages();
const { createServer } = await import("vite");
const { loadModule } = await import("./load_module.mjs");

const loadServer = () => loadModule("packages/local_server/src/main.ts");
let service = await (await loadServer()).start(Number(process.env.SERVER_PORT ?? 0));

process.env.VITE_SERVER_HOST = service.address;
const port = Number(process.env.PORT ?? 5173);
const app = await createServer({ configFile: `${root}vite.config.ts`, server: { port } });
await app.listen();

// Restarts the local server after an edit of its code. Its data is reset, but phones stay signed in.
const serverFolder = `${root}packages/local_server/src`;
let restarting = Promise.resolve();
app.watcher.add(serverFolder).on("all", (_event, path) => {
  if (!path.startsWith(serverFolder)) return;
  restarting = restarting.then(restartService).catch(({ stack }) => console.error(stack));
});

async function restartService() {
  // Loads the new code before the old server is closed. If the code can't be loaded, the old server goes on.
  const { start } = await loadServer();
  const { address, account } = service;
  await service.close();
  service = await start(Number(new URL(address).port), account.phones);
  app.ws.send({ type: "full-reload" });
}

console.log(`
  App      ${app.resolvedUrls.local[0]}
  Server   ${service.address}
  Account  "${service.account.login}" with "${service.account.password}", or none: "Explore Demo"

  ${service.hints.join("\n  ")}
`);
