import { useState } from "react";

/**
 * Keeps the value that the user has chosen until the device has applied or refused it. Afterwards the value is
 * undefined, and the control shows the device's own value.
 */
export function usePendingValue<Value>() {
  const [pending, setPending] = useState<Value>();

  function showUntilSettled<Result>(value: Value, operation: Promise<Result>): Promise<Result> {
    setPending(() => value);
    return operation.finally(() => setPending((current) => (current === value ? undefined : current)));
  }

  return [pending, showUntilSettled] as const;
}
