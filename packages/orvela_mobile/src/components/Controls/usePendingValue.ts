import { useState } from "react";

/**
 * Returns the value that the user has chosen, until the operation has succeeded or failed. Afterwards the returned
 * value is undefined, and the control shows the device's value.
 */
export function usePendingValue<Value>() {
  const [pending, setPending] = useState<Value>();

  function showUntilSettled<Result>(value: Value, operation: Promise<Result>): Promise<Result> {
    setPending(() => value);
    return operation.finally(() => setPending((current) => (current === value ? undefined : current)));
  }

  return [pending, showUntilSettled] as const;
}
