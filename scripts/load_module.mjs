import { runnerImport } from "vite";
import { root } from "./prepare.mjs";

/** A TypeScript module of the project, by its path from the root: Node alone can't load it. */
export async function loadModule(path) {
  const config = { configFile: false, root, resolve: { tsconfigPaths: true } };
  return (await runnerImport(`${root}${path}`, config)).module;
}
