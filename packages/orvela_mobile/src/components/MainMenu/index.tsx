import { MainMenuBrandLogo } from "orvela_mobile/components/BrandLogo/MainMenuBrandLogo";
import { VantorMainMenuBrandLogo } from "orvela_mobile/components/BrandLogo/VantorMainMenuBrandLogo";
import { Environment } from "orvela_mobile/environment";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { clearHistoryAndPush, type RoutePath } from "orvela_mobile/history";
import { Button } from "ov-components/Button";
import { ItemList } from "ov-components/ItemList";
import { addColon } from "ov-components/Locales/addColon";
import { MainMenuWithoutColor as texts } from "ov-components/Locales/sections/orvela_mobile/MainMenuWithoutColor";
import { useTexts } from "ov-components/Locales/useTexts";
import { ScrollableDiv } from "ov-components/ScrollableDiv";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useMenuItems } from "./useMenuItems";

interface MainMenuProps {
  /** Called when an item was chosen, to close the drawer. */
  onItemSelected: () => void;
}

/** The main menu with the top-level pages. */
export function MainMenu({ onItemSelected }: MainMenuProps) {
  const isBuildingChosen = Boolean(useStore("appState.currentLocation"));
  const inDemoMode = useStore("appState.inDemoMode");
  const items = useMenuItems(onItemSelected);
  return (
    <ScrollableDiv elementType="nav" data-component-name="MainMenu" tabIndex={-1} style={styles.menu}>
      {Environment.isCommercial() ? <VantorMainMenuBrandLogo /> : <MainMenuBrandLogo />}
      <ItemList id="menu-items" items={items} style={styles.items} />
      {!inDemoMode && <BuildingActions isBuildingChosen={isBuildingChosen} onItemSelected={onItemSelected} />}
    </ScrollableDiv>
  );
}

interface BuildingActionsProps extends MainMenuProps {
  isBuildingChosen: boolean;
}

function BuildingActions({ isBuildingChosen, onItemSelected }: BuildingActionsProps) {
  const { createGroupButton, enrollNewDeviceButton, note, selectBuldingToEnable } = useTexts(texts);
  const actions = [
    { path: "/app/groups/add", label: createGroupButton },
    { path: "/app/devices/add", label: enrollNewDeviceButton },
  ] as const satisfies { path: RoutePath; label: string }[];

  return (
    <div style={styles.actions}>
      {!isBuildingChosen && (
        <p style={styles.note}>
          <b style={{ fontWeight: Theme.Font.WEIGHT_BOLD }}>{addColon(note)} </b>
          {selectBuldingToEnable}
        </p>
      )}
      {actions.map(({ path, label }) => (
        <Button
          key={path}
          full
          theme="outline"
          disabled={!isBuildingChosen}
          style={styles.action}
          onTap={() => {
            clearHistoryAndPush(path);
            onItemSelected();
          }}
        >
          {label}
        </Button>
      ))}
    </div>
  );
}

const styles = prefixStyles({
  menu: {
    height: "100%",
    boxSizing: "border-box",
    paddingTop: Theme.Padding.SAFE_AREA_TOP,
    paddingLeft: Theme.Padding.SAFE_AREA_LEFT,
    paddingBottom: Theme.Padding.SAFE_AREA_BOTTOM,
  },
  items: { padding: `0.5em ${Theme.Padding.CONTENT}px` },
  actions: { padding: Theme.Padding.CONTENT },
  // Makes the text small enough for French and Spanish, whose texts are longer.
  action: { padding: "0.5em 0.25em", fontSize: "0.9em" },
  note: { margin: "0 0 1em", fontSize: "0.7em" },
});
