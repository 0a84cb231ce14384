/** Builds the app once for all tests in this folder. */
import type { TestProject } from "vitest/node";
import { serveApp } from "./serveApp";

declare module "vitest" {
  interface ProvidedContext {
    /** The folder of the built page and the address that serves it. */
    app: { folder: string; address: string };
  }
}

export default async function buildApp(project: TestProject) {
  const { folder, address, close } = await serveApp();
  project.provide("app", { folder, address });
  return close;
}
