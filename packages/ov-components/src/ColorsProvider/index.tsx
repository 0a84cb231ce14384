import { Environment } from "orvela_mobile/environment";
import type { ColorSet } from "ov-components/ColorsProvider/ColorSets";
import { ColorSets } from "ov-components/ColorsProvider/ColorSets";
import type { ComponentType, ReactNode } from "react";
import { useSyncExternalStore } from "react";

export type { ColorSet };

// Stores the current colours in a variable and not in a React context, since dialogs and toasts are separate React
// roots and need the colours too.
let currentColors: ColorSet = Environment.isCommercial() ? ColorSets.vantor : ColorSets.orvela;
const redraws = new Set<() => void>();

/** Changes the colours and redraws every component that uses them. */
export function setColorSet(name: ColorSet["colorSetName"]) {
  currentColors = ColorSets[name];
  for (const redraw of [...redraws]) redraw();
}

/** Returns the current colours, and renders the component again when the colours change. */
export function useColors(): ColorSet {
  return useSyncExternalStore(listenToColors, getColors);
}

/** Calls `children` with the current colours, for places where the hook `useColors` can't be used. */
export function ColorsProvider({ children }: { children: (colors: ColorSet) => ReactNode }) {
  return children(useColors());
}

/** Wraps a component so that it gets the current colours as its prop `colors`. */
export function withColorsProvider<Props extends { colors: ColorSet }>(Component: ComponentType<Props>) {
  function WithColorsProvider(props: Omit<Props, "colors">) {
    const colors = useColors();
    return <Component {...(props as Props)} colors={colors} />;
  }
  const name = Component.displayName || Component.name || "<anonymous component>";
  WithColorsProvider.displayName = `withColorsProvider(${name})`;
  return WithColorsProvider;
}

function getColors() {
  return currentColors;
}

function listenToColors(redraw: () => void) {
  redraws.add(redraw);
  return () => redraws.delete(redraw);
}
