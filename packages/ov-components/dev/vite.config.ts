import { defineConfig } from "vite";

/** npm run kit: shows the kit by itself. */
export default defineConfig({
  root: import.meta.dirname,
  resolve: { tsconfigPaths: true },
});
