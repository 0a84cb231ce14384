import { OVERFLOW_CLIP } from "ov-components/utils/overflowClip";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { sleep } from "ov-components/utils/sleep";
import { useMergedRefs } from "ov-components/utils/useMergedRefs";
import { type ComponentPropsWithoutRef, type Ref, useImperativeHandle, useRef } from "react";

export interface Position {
  /** The position of the visible part within the content, in pixels from its left and top edge. */
  x: number;
  y: number;
  /** The duration of the movement to this position, in milliseconds. */
  duration: number;
  easing: string;
}

export interface ViewportHandle {
  moveTo: (position: Partial<Position>) => void;
  /** Moves by `x` and `y` from the current position. */
  moveBy: (position: Partial<Position>) => void;
  /** The target of the latest movement, even while it is still running. */
  getCurrentPosition: () => Position;
}

interface ViewportProps extends Omit<ComponentPropsWithoutRef<"div">, "style"> {
  ref?: Ref<ViewportHandle>;
  initialX?: number;
  initialY?: number;
  initialDuration?: number;
  initialEasing?: string;
  outerDivStyle?: StylesObject;
  outerDivRef?: Ref<HTMLDivElement>;
  innerDivStyle?: StylesObject;
  innerDivRef?: Ref<HTMLDivElement>;
}

/** Shows a part of larger content. The parent moves the content through `ref`, without rendering again. */
export function Viewport({
  ref,
  initialX = 0,
  initialY = 0,
  initialDuration = 200,
  initialEasing = "ease-in-out",
  outerDivStyle,
  outerDivRef,
  innerDivStyle,
  innerDivRef,
  children,
  ...attributes
}: ViewportProps) {
  const position = useRef<Position>({
    x: initialX,
    y: initialY,
    duration: initialDuration,
    easing: initialEasing,
  });
  const inner = useRef<HTMLDivElement>(null);
  const mergedInnerRef = useMergedRefs(inner, innerDivRef);

  useImperativeHandle(ref, () => {
    async function move(next: Position) {
      const { duration, easing } = position.current;
      position.current = next;
      if (duration !== next.duration || easing !== next.easing) {
        applyStyle(inner.current, getTransition(next));
        await sleep(0);
      }
      // Moves to the latest position instead of `next`, since another movement may have started during `sleep`.
      applyStyle(inner.current, getTransform(position.current));
    }
    return {
      moveTo: (next) => void move({ ...position.current, ...next }),
      moveBy({ x = 0, y = 0, ...timing }) {
        const { current } = position;
        move({ ...current, ...timing, x: current.x + x, y: current.y + y });
      },
      getCurrentPosition: () => position.current,
    };
  }, []);

  return (
    <div
      data-component-name="Viewport"
      data-component-section="outer"
      {...attributes}
      ref={outerDivRef}
      style={prefixStyles({ overflow: OVERFLOW_CLIP, ...outerDivStyle })}
    >
      <div
        data-component-section="inner"
        ref={mergedInnerRef}
        style={prefixStyles({
          display: "inline-block",
          ...getTransition(position.current),
          ...getTransform(position.current),
          ...innerDivStyle,
        })}
      >
        {children}
      </div>
    </div>
  );
}

function getTransition({ duration, easing }: Position): StylesObject {
  return { transition: `transform ${duration}ms ${easing}` };
}

function getTransform({ x, y }: Position): StylesObject {
  return { transform: `translate(${-x}px, ${-y}px)` };
}

function applyStyle(element: HTMLElement | null, style: StylesObject) {
  if (element) Object.assign(element.style, style);
}
