import { type Dispatch, type SetStateAction, useState } from "react";

/**
 * A value that a control may change by itself until its parent renders it again: then the parent's value replaces it,
 * even if that is the same as before. So a change that the parent has refused is undone.
 *
 * `props` must be the control's own props object: React creates a new one whenever the parent renders, but not when
 * the control renders itself. While `isInUse`, only a new value of the parent counts.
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
