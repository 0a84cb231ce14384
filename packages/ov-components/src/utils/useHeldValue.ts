import { type Dispatch, type SetStateAction, useState } from "react";

/**
 * A value that a control changes by itself and that its owner has the last word on: whenever the owner draws
 * the control again, the owner's value counts, also one that is the same as before. So a change that the
 * owner refused is taken back.
 *
 * `props` must be the object that the control was called with: it is a new one at each drawing by the owner
 * and stays the same when the control draws itself. While `isInUse`, only a new value of the owner counts.
 */
export function useHeldValue<Value>(
  props: object,
  given: Value,
  isInUse = false,
): [Value, Dispatch<SetStateAction<Value>>] {
  const [held, setHeld] = useState({ props, given, value: given });

  if (held.props !== props) {
    const isOwnKept = isInUse && Object.is(given, held.given);
    setHeld({ props, given, value: isOwnKept ? held.value : given });
  }

  const [setValue] = useState(() => (action: SetStateAction<Value>) => {
    setHeld((current) => {
      const value = action instanceof Function ? action(current.value) : action;
      return Object.is(value, current.value) ? current : { ...current, value };
    });
  });
  return [held.value, setValue];
}
