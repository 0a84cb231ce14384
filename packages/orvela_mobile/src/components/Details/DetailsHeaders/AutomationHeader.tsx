import { IconGroup } from "orvela_mobile/components/IconGroup";
import type { Automation } from "orvela_mobile/models/automation";
import { parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { DetailsHeaderOffscreenOverscroll, DetailsHeaderWrapper } from "./DetailsHeaderWrapper";

export function AutomationHeader({ model }: { model: Automation }) {
  return (
    <div data-component-name="AutomationHeader">
      <DetailsHeaderOffscreenOverscroll />
      <DetailsHeaderWrapper model={model}>
        <IconGroup values={parseIconsFromServer(model.get("icon"))} disableBadges style={styles.icons} />
        <div data-component-section="description" style={styles.description}>
          {model.get("description")}
        </div>
      </DetailsHeaderWrapper>
    </div>
  );
}

const styles = prefixStyles({
  icons: { alignItems: "center", margin: 0, fontSize: "4em" },
  description: { padding: "1em 0.5em 0.5em", whiteSpace: "normal" },
});
