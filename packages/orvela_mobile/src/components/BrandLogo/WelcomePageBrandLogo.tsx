import { OrvelaLogo } from "./OrvelaLogo";

export function WelcomePageBrandLogo() {
  return <OrvelaLogo name="WelcomePageBrandLogo" width="12em" height="5em" />;
}
