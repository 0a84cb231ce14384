import { useEffect, useReducer } from "react";

/** Code that comes once the first component asks for it. */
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

/**
 * What a module exports, once it has come. For small parts that many components show: `lazy` would draw the first of
 * each kind twice, and show it later.
 */
export function useLateModule<Exports>(module: LateModule<Exports>): Exports | undefined {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const isMissing = !module.exports;
  useEffect(() => {
    if (isMissing) module.load().then(redraw);
  }, [module, isMissing]);
  return module.exports;
}
