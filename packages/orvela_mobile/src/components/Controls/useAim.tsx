import { createContext, type ReactNode, useContext, useLayoutEffect, useRef } from "react";

/**
 * After a button's text has changed, such as from "Close" to "Open", taps have no effect for this many milliseconds.
 * They were meant for the earlier text, and would undo what the user wanted.
 */
const SHORTEST_AIM = 600;

/** The text that has last disappeared from a button, and when. */
interface EarlierText {
  text?: string;
  end: number;
}

const EarlierTextContext = createContext<{ current: EarlierText } | undefined>(undefined);

/** Contains the controls of a tile or page, whose buttons may take each other's places. */
export function ButtonPlace({ children }: { children: ReactNode }) {
  const earlier = useRef<EarlierText>({ end: Number.NEGATIVE_INFINITY });
  return <EarlierTextContext value={earlier}>{children}</EarlierTextContext>;
}

/** Returns a function that tells whether a tap is meant for the button's current text. */
export function useAim(text: string): () => boolean {
  const own = useRef<EarlierText>({ end: Number.NEGATIVE_INFINITY });
  const earlier = useContext(EarlierTextContext) ?? own;
  const changedAt = useRef(Number.NEGATIVE_INFINITY);
  useLayoutEffect(() => {
    if (earlier.current.text !== text) changedAt.current = earlier.current.end;
    return () => {
      earlier.current = { text, end: performance.now() };
    };
  }, [earlier, text]);
  return () => performance.now() - changedAt.current >= SHORTEST_AIM;
}
