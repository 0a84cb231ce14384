import { type Dispatch, type SetStateAction, useState } from "react";

/**
 * A value that a control may change by itself. When the parent renders the control again, the parent's value replaces
 * the changed one, even if the parent's value is the same as before. A change that the parent has refused is thus
 * undone.
 *
 * `props` must be the control's own props object: React creates a new one whenever the parent renders, but not when
 * the control renders itself. While `isInUse`, the changed value is replaced only if the parent's value is a new one.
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
