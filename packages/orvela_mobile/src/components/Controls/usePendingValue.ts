import { useState } from "react";

/**
 * What the user has moved a control to, until the device has it or has refused it. From then on there is none, and the
 * control shows what the device says.
 */
export function usePendingValue<Value>() {
  const [pending, setPending] = useState<Value>();

  function showUntilSettled<Result>(value: Value, operation: Promise<Result>): Promise<Result> {
    setPending(() => value);
    return operation.finally(() => setPending((current) => (current === value ? undefined : current)));
  }

  return [pending, showUntilSettled] as const;
}
