// npm start: the local server and the app on one machine, ready to be tried by hand.
import { installPackages, root } from "./prepare.mjs";

installPackages();
const { createServer } = await import("vite");
const { loadModule } = await import("./load_module.mjs");

const { start } = await loadModule("packages/local_server/src/main.ts");
const service = await start(Number(process.env.SERVER_PORT ?? 0));

process.env.VITE_SERVER_HOST = service.address;
const app = await createServer({ configFile: `${root}vite.config.ts`, server: { port: 5173 } });
await app.listen();

console.log(`
  App      ${app.resolvedUrls.local[0]}
  Server   ${service.address}
  Account  "${service.account.login}" with "${service.account.password}", or none: "Explore Demo"

  ${service.hints.join("\n  ")}
`);
