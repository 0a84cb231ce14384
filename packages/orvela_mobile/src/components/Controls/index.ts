/** Which control goes with which features of a device. A new control needs a line here and a file of its own. */
import { Switch } from "orvela_mobile/components/Controls/Switch";
import { Thermostat } from "orvela_mobile/components/Controls/Thermostat";
import * as features from "orvela_mobile/models/mixins/device_features";
import { control } from "./control";

/** In the order in which a details page shows them; a tile has room for the first one only. */
export const deviceControls = [
  control("Switch", features.Switch, Switch),
  control("Thermostat", features.Thermostat, Thermostat, (device) => !device.isGroup()),
] as const;
