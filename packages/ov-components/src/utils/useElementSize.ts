import { Theme } from "ov-components/Theme";
import { throttle } from "ov-components/utils/throttle";
import { type RefCallback, useCallback, useState } from "react";

export interface ElementSize {
  width: number;
  height: number;
}

/**
 * The size of the element that gets the `ref`, in CSS pixels, or undefined until it has been measured. It is updated at
 * most four times a second.
 */
export function useElementSize(): [RefCallback<HTMLElement>, ElementSize | undefined] {
  const [size, setSize] = useState<ElementSize>();
  const ref = useMeasuredRef(({ offsetWidth: width, offsetHeight: height }) =>
    setSize((known) => (known?.width === width && known.height === height ? known : { width, height })),
  );
  return [ref, size];
}

/** The width of the element that gets the `ref`, in CSS pixels. A change of the height doesn't redraw the component. */
export function useElementWidth(): [RefCallback<HTMLElement>, number | undefined] {
  const [width, setWidth] = useState<number>();
  const ref = useMeasuredRef((element) => setWidth(element.offsetWidth));
  return [ref, width];
}

function useMeasuredRef(measure: (element: HTMLElement) => void): RefCallback<HTMLElement> {
  // biome-ignore lint/correctness/useExhaustiveDependencies: `measure` always sets the same state
  return useCallback((element: HTMLElement) => {
    measure(element);
    const measureAgain = throttle(() => measure(element), Theme.RESPONSIVE_REFRESH_RATE);
    const observer = new ResizeObserver(() => measureAgain());
    observer.observe(element);
    return () => {
      observer.disconnect();
      measureAgain.cancel();
    };
  }, []);
}
