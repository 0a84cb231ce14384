import { OrvelaLogo } from "./OrvelaLogo";

export function MainMenuBrandLogo() {
  return (
    <div style={{ textAlign: "center" }}>
      <OrvelaLogo name="MainMenuBrandLogo" width="8em" height="3.5em" />
    </div>
  );
}
