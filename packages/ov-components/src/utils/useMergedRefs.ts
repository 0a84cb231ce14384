import { type Ref, type RefCallback, useCallback } from "react";

/** One reference for an element that two ask for. It changes only when one of them does. */
export function useMergedRefs<Instance>(
  first: Ref<Instance> | undefined,
  second: Ref<Instance> | undefined,
): RefCallback<Instance> {
  return useCallback(
    (instance: Instance | null) => {
      for (const ref of [first, second]) {
        if (typeof ref === "function") ref(instance);
        else if (ref) ref.current = instance;
      }
    },
    [first, second],
  );
}
