import { useEffect, useState } from "react";
import type { OrvelaLocation } from "./index";
import { useHistory } from "./useLocation";

const statesOfPages = new WeakMap<OrvelaLocation, Map<string, unknown>>();

function findStates(location: OrvelaLocation) {
  const states = statesOfPages.get(location) ?? new Map<string, unknown>();
  statesOfPages.set(location, states);
  return states;
}

/**
 * As `useState`, for what somebody enters on a page. A lost network puts a message in the page's place; the page then
 * takes up what was entered. The name tells apart the states of one page.
 */
export function usePageState<Value>(name: string, createInitial: () => Value) {
  const history = useHistory();
  const [states] = useState(() => findStates(history.location));
  const [value, setValue] = useState(() =>
    states.has(name) ? (states.get(name) as Value) : createInitial(),
  );
  useEffect(() => void states.set(name, value), [states, name, value]);
  return [value, setValue] as const;
}
