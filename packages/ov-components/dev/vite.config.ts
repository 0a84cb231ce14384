import { defineConfig } from "vite";

/** The configuration of `npm run kit`, which shows the UI kit without the app. */
export default defineConfig({
  root: import.meta.dirname,
  resolve: { tsconfigPaths: true },
});
