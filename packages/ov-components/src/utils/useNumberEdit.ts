import { useChangeCycle } from "ov-components/utils/useChangeCycle";
import { useHeldValue } from "ov-components/utils/useHeldValue";

export interface NumberEditProps {
  /** Called with each number that the user chooses, limited to the allowed range, even if the number hasn't changed. */
  onValue?: (value: number) => void;
  /** Called at the start of an edit, with a function that ends the edit at once. */
  onChangesStarted?: (finish: () => void) => void;
  /** Called when the number hasn't changed for `changeBufferMs` milliseconds. */
  onChangesEnded?: () => void;
  changeBufferMs?: number;
}

interface GivenNumber {
  value: number;
  min: number;
  max: number;
  step: number;
}

/**
 * The state of a control with which the user chooses a number within limits. `props` must be the control's own props
 * object, since a new object shows that the parent has rendered the control again.
 */
export function useNumberEdit(props: NumberEditProps, { min, max, step, ...given }: GivenNumber) {
  const { onValue, onChangesStarted, onChangesEnded, changeBufferMs = 2000 } = props;
  const [value, setValue] = useHeldValue(props, given.value);
  const cycle = useChangeCycle({
    quietTime: changeBufferMs,
    onStart: () => onChangesStarted?.(cycle.finish),
    onEnd: onChangesEnded,
  });

  function choose(target: number) {
    const chosen = Math.max(min, Math.min(max, target));
    setValue(chosen);
    onValue?.(chosen);
  }

  function stepBy(change: number) {
    choose(value + change);
    cycle.touch();
  }

  return { value, choose, stepUp: () => stepBy(step), stepDown: () => stepBy(-step), cycle };
}
