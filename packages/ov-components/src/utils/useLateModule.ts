import { useEffect, useReducer } from "react";

/** A module that is loaded when it is first needed. */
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
 * The exports of a module, or undefined until it has loaded. React's `lazy` would render the first component twice
 * and show it later.
 */
export function useLateModule<Exports>(module: LateModule<Exports>): Exports | undefined {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const isMissing = !module.exports;
  useEffect(() => {
    if (isMissing) module.load().then(redraw);
  }, [module, isMissing]);
  return module.exports;
}
