import { useStore } from "orvela_mobile/flux_like/hooks";
import type { ComponentType } from "react";
import type { StorePath, ValueAt } from ".";

type Bound<Paths extends Record<string, StorePath>> = { [Prop in keyof Paths]: ValueAt<Paths[Prop]> };

/**
 * Wraps a component so that some of its props are values of the store, unless the parent sets them. Inside a
 * component use `useStore`.
 */
export function connect<Paths extends Record<string, StorePath>, Props extends Bound<Paths>>(
  paths: Paths,
  Component: ComponentType<Props>,
) {
  function Connected(props: Omit<Props, keyof Paths> & Partial<Bound<Paths>>) {
    const values: Record<string, unknown> = {};
    for (const [prop, path] of Object.entries(paths)) {
      // biome-ignore lint/correctness/useHookAtTopLevel: `paths` and the order of the hooks never change
      values[prop] = useStore(path);
    }
    return <Component {...({ ...values, ...props } as unknown as Props)} />;
  }
  Connected.displayName = `Connected(${Component.displayName || Component.name || "<anonymous component>"})`;
  return Connected;
}
