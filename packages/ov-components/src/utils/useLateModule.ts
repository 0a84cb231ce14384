import { useEffect, useReducer } from "react";

/** Code that comes once somebody asks for it. */
export class LateModule<Exports> {
  exports?: Exports;
  private loading?: Promise<void>;

  constructor(private readonly importModule: () => Promise<Exports>) {}

  load(): Promise<void> {
    this.loading ??= this.importModule().then((exports) => {
      this.exports = exports;
    });
    return this.loading;
  }
}

/** What a module exports, once it has come. `lazy` would draw the first component of each kind twice, and show it later. */
export function useLateModule<Exports>(module: LateModule<Exports>): Exports | undefined {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const isMissing = !module.exports;
  useEffect(() => {
    if (isMissing) module.load().then(redraw);
  }, [module, isMissing]);
  return module.exports;
}
