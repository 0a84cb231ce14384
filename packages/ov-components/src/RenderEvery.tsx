import { type ReactNode, useEffect, useReducer } from "react";

interface RenderEveryProps {
  milliseconds: number;
  children: () => ReactNode;
}

/** Renders its children again at a regular interval, for content that depends on the time. */
export function RenderEvery({ milliseconds, children }: RenderEveryProps) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    // biome-ignore lint/style/noRestrictedGlobals: may stop while the app is hidden, since nobody sees the children then
    const timer = setInterval(redraw, milliseconds);
    return () => clearInterval(timer);
  }, [milliseconds]);

  return children();
}
