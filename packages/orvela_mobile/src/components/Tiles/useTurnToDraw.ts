import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import { type RefObject, useEffect, useState } from "react";

/** A turn draws as many tiles as fit into a frame of a slow phone, then the finger has its turn. */
const TILES_PER_TURN = 4;
const ONE_FRAME = 16;

/** What draws the tiles that nobody has seen yet, in the order of their lists. */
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
 * Whether a tile may draw what is in it. The first ones may at once, others when they come into sight or else in
 * their turn: a large building would keep its user waiting for hundreds that nobody sees.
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
