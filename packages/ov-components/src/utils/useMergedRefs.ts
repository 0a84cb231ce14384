import { type Ref, type RefCallback, useCallback } from "react";

/** Combines two refs for one element. The result changes only if one of the two refs changes. */
export function useMergedRefs<Instance>(
  first: Ref<Instance> | undefined,
  second: Ref<Instance> | undefined,
): RefCallback<Instance> {
  return useCallback(
    (instance: Instance | null) => {
      const detachFirst = attach(first, instance);
      const detachSecond = attach(second, instance);
      return () => {
        detachFirst();
        detachSecond();
      };
    },
    [first, second],
  );
}

function attach<Instance>(ref: Ref<Instance> | undefined, instance: Instance | null): () => void {
  if (typeof ref === "function") return ref(instance) ?? (() => ref(null));
  if (!ref) return () => {};
  ref.current = instance;
  return () => {
    ref.current = null;
  };
}
