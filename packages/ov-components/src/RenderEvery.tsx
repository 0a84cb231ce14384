import { type ReactNode, useEffect, useReducer } from "react";

interface RenderEveryProps {
  milliseconds: number;
  children: () => ReactNode;
}

/** Draws again and again what depends on the clock. */
export function RenderEvery({ milliseconds, children }: RenderEveryProps) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    // biome-ignore lint/style/noRestrictedGlobals: nobody sees it while the web view sleeps, so the host's timer needn't wake it
    const timer = setInterval(redraw, milliseconds);
    return () => clearInterval(timer);
  }, [milliseconds]);

  return children();
}
