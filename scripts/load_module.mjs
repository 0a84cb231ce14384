import { runnerImport } from "vite";
import { root } from "./prepare.mjs";

/** Loads a TypeScript module of the project by its path from the root, which Node can't do by itself. */
export async function loadModule(path) {
  const config = { configFile: false, root, resolve: { tsconfigPaths: true } };
  return (await runnerImport(`${root}${path}`, config)).module;
}
