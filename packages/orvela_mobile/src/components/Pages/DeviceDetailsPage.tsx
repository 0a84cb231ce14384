import { createDetailedControlsForDevice } from "orvela_mobile/components/Controls/createDetailedControls";
import { DetailsHeaderContainer } from "orvela_mobile/components/Details/DetailsHeaders/DetailsHeaderContainer";
import { DevicePageFrame, type DevicePageProps } from "orvela_mobile/components/Details/DevicePageFrame";
import { createExtrasForDevice } from "orvela_mobile/components/DeviceExtras/createExtrasForDevice";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";

/** The page of a residential device, except for thermostats and groups. */
export function DeviceDetailsPage(props: DevicePageProps) {
  const { model } = props;
  return (
    <DevicePageFrame {...props} name="DeviceDetailsPage">
      {(callbacks) => (
        <div style={styles.column}>
          <DetailsHeaderContainer model={model} />
          {createDetailedControlsForDevice(model, callbacks)}
          {createExtrasForDevice(model, callbacks)}
        </div>
      )}
    </DevicePageFrame>
  );
}

const styles = prefixStyles({
  column: {
    display: "flex",
    flexDirection: "column",
    justifyContent: "space-around",
    minHeight: "64vh",
    ...Theme.Styles.column,
  },
});
