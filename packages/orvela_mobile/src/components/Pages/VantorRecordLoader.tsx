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
  /** The attribute that the page edits. */
  record: "access_level" | "high_low_temp_alert" | "humidity_alert" | "pin_access" | "sensor_fault_enabled";
  /** The page. Its thermostat lacks the record only if the server has none. */
  children: (thermostat: CommercialThermostat) => ReactNode;
}

/**
 * Opens a page that edits what a commercial thermostat holds. Without the present values, "Apply" would overwrite them:
 * after a start, what the phone remembers is shown until the server has answered, and passcodes aren't among it.
 */
export function VantorRecordLoader({ model, record, children }: VantorRecordLoaderProps) {
  const thermostat = model.hasFeature(Vantor) ? model : undefined;
  // Whoever comes back from a lost network finds what they have entered, whether or not it can be read again.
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
      // The request has told why.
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
