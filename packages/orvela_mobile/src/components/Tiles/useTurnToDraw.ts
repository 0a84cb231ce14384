import { type RefObject, startTransition, useEffect, useState } from "react";

/**
 * Whether a tile may draw what is in it. The first ones may at once, others when they come into sight or else
 * as soon as the phone has time: a large building would keep its user waiting for hundreds that nobody sees.
 */
export function useTurnToDraw(box: RefObject<Element | null>, isFirst: boolean): boolean {
  const [hasTurn, setHasTurn] = useState(isFirst);
  useEffect(() => {
    if (hasTurn || !box.current) return;
    const sight = new IntersectionObserver((entries) => {
      if (entries.some(({ isIntersecting }) => isIntersecting)) setHasTurn(true);
    });
    sight.observe(box.current);
    startTransition(() => setHasTurn(true));
    return () => sight.disconnect();
  }, [box, hasTurn]);
  return hasTurn;
}
