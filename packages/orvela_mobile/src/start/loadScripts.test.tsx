import { expect, test } from "vitest";
import "./loadScripts";

/** Creates a script in the format of the build and returns its URL. */
const write = (needed: string[], code: string) =>
  URL.createObjectURL(
    new Blob([`System.register(${JSON.stringify(needed)}, (share, context) => { ${code} })`]),
  );

test("a script runs once, after those that it imports, and sees later changes of their exports", async () => {
  const log: string[] = [];
  Object.assign(globalThis, { log });
  const shared = write(
    [],
    `share("count", (by) => share("total", total += by));
     let total = 0;
     return { setters: [], execute() { log.push("shared"); share({ total }); } };`,
  );
  const page = (name: string) =>
    write(
      [shared],
      `let count, total;
       return {
         setters: [(exports) => ({ count, total } = exports)],
         execute() { count(1); log.push("${name} " + total); },
       };`,
    );
  const start = write(
    [page("first page")],
    `return {
       setters: [() => {}],
       async execute() {
         log.push("start");
         await context.import("${page("second page")}");
         const { total } = await context.import("${shared}");
         log.push("end " + total);
       },
     };`,
  );

  const tag = document.createElement("script");
  tag.src = start;
  document.head.append(tag);
  await expect.poll(() => log).toEqual(["shared", "first page 1", "start", "second page 2", "end 2"]);
});

test("a script that fails when it runs fails again for each script that needs it", async () => {
  const log: string[] = [];
  Object.assign(globalThis, { log });
  const broken = write([], `return { setters: [], execute() { throw new Error("broken"); } };`);
  const page = write([broken], `return { setters: [() => {}], execute() { log.push("page"); } };`);
  const start = write(
    [],
    `return {
       setters: [],
       async execute() {
         for (const path of ["${broken}", "${page}", "${page}"]) {
           await context.import(path).catch(({ message }) => log.push(message));
         }
         log.push("end");
       },
     };`,
  );

  const tag = document.createElement("script");
  tag.src = start;
  document.head.append(tag);
  await expect.poll(() => log).toEqual(["broken", "broken", "broken", "end"]);
});
