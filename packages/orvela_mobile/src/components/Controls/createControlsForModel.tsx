// Stand-in until the controls arrive.
import type { Automation } from "orvela_mobile/models/automation";
import type { Device } from "orvela_mobile/models/device";
import type { Location } from "orvela_mobile/models/location";
import type { ReactElement } from "react";

export const createTileControlsForDevice = (_device: Device, _props: object = {}): ReactElement | null => null;
export const createTileControlForAutomation = (_a: Automation, _props: object = {}): ReactElement | null => null;
export const createTileControlsForBuilding = (_l: Location, _props: object = {}): ReactElement | null => null;
