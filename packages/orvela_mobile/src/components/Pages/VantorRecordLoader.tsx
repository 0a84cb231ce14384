import { PageFrame } from "orvela_mobile/components/PageFrame";
import { Store } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";
import { usePageState } from "orvela_mobile/history/usePageState";
import type { Device } from "orvela_mobile/models/device";
import { Vantor } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { useUnmountSignal } from "ov-components/utils/useUnmountSignal";
import { type ReactNode, useEffect, useEffectEvent } from "react";

export type CommercialThermostat = DeviceWith<typeof Vantor>;

interface VantorRecordLoaderProps {
  model: Device;
  /** The name of the attribute that the page edits. */
  record: "access_level" | "high_low_temp_alert" | "humidity_alert" | "pin_access" | "sensor_fault_enabled";
  /** Renders the page after loading. The attribute is then only undefined if the server doesn't have it. */
  children: (thermostat: CommercialThermostat) => ReactNode;
}

/**
 * Loads an attribute of a commercial thermostat before its page is shown. Right after its start, the app may still
 * show cached data, which don't contain passcodes. "Apply" would then overwrite the real values.
 */
export function VantorRecordLoader({ model, record, children }: VantorRecordLoaderProps) {
  const thermostat = model.hasFeature(Vantor) ? model : undefined;
  // Keeps this state while the connection is lost. Otherwise the page would load again, and entered values would be
  // lost if this fails.
  const [isLoaded, setLoaded] = usePageState(
    "isLoaded",
    () => thermostat?.get(record) !== undefined && Boolean(Store.session?.isUpToDate()),
  );
  const unmountSignal = useUnmountSignal();

  const load = useEffectEvent(async () => {
    try {
      await model.fetch();
      setLoaded(true);
    } catch {
      // Goes back without a message, since the user has already been told that the request has failed.
      if (!unmountSignal.aborted) history.goBack();
    }
  });
  useEffect(() => {
    if (!isLoaded) load();
  }, [isLoaded]);

  if (!isLoaded)
    return <PageFrame name="Loading" title="" buttons={null} fullyLoaded={false} progressShown />;
  return thermostat && children(thermostat);
}
