import { fileURLToPath } from "node:url";
import { defineConfig } from "vite";

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

export default defineConfig({
  root: at("packages/orvela_mobile"),
  base: "./",
  resolve: { tsconfigPaths: true },
  build: { outDir: at("dist"), emptyOutDir: true },
});
