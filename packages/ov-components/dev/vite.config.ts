import { defineConfig } from "vite";

/** Shows the kit by itself: npx vite --config packages/ov-components/dev/vite.config.ts */
export default defineConfig({
  root: import.meta.dirname,
  resolve: { tsconfigPaths: true },
});
