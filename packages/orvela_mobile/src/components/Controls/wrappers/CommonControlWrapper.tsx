import type { ReactNode } from "react";
import { DetailsControlWrapper } from "./DetailsControlWrapper";
import { TileControlWrapper } from "./TileControlWrapper";

/** The frame of a control that looks the same on a tile and on the device's page. */
export function CommonControlWrapper({ isDetailed, children }: { isDetailed: boolean; children: ReactNode }) {
  const Wrapper = isDetailed ? DetailsControlWrapper : TileControlWrapper;
  return <Wrapper>{children}</Wrapper>;
}
