import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import { type RefObject, useEffect, useState } from "react";

/** The number of tiles that a slow phone can render in one frame. */
const TILES_PER_TURN = 4;
const ONE_FRAME = 16;

/** Functions that render the content of tiles that weren't visible yet, in the order of the list. */
const waiting = new Set<() => void>();
const nextTurn = createRestartableTimer(() => {
  for (const draw of [...waiting].slice(0, TILES_PER_TURN)) {
    waiting.delete(draw);
    draw();
  }
  if (waiting.size > 0) nextTurn.start(ONE_FRAME);
});

function waitForTurn(draw: () => void): () => void {
  waiting.add(draw);
  nextTurn.start(ONE_FRAME);
  return () => void waiting.delete(draw);
}

/**
 * Whether a tile may render its content. The first tiles render at once, others when they become visible or when it
 * is their turn, so that a large building doesn't block the page with hundreds of tiles.
 */
export function useTurnToDraw(box: RefObject<Element | null>, isFirst: boolean): boolean {
  const [hasTurn, setHasTurn] = useState(isFirst);
  useEffect(() => {
    if (hasTurn || !box.current) return;
    const draw = () => setHasTurn(true);
    const sight = new IntersectionObserver((entries) => {
      if (entries.some(({ isIntersecting }) => isIntersecting)) draw();
    });
    sight.observe(box.current);
    const leave = waitForTurn(draw);
    return () => {
      sight.disconnect();
      leave();
    };
  }, [box, hasTurn]);
  return hasTurn;
}
