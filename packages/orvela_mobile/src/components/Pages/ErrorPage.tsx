import { FallbackMessage } from "orvela_mobile/components/FallbackMessage";
import { Button } from "ov-components/Button";
import { IconSad } from "ov-components/Icons";
import { Divider } from "ov-components/ItemList";
import { ErrorPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ErrorPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { RichLabel } from "ov-components/RichLabel";

/** Shown if a page can't be rendered, with a button to restart the app. */
export function ErrorPage() {
  const { somethingWentWrong, teamNotified, restartTheApp } = useTexts(texts);
  return (
    <FallbackMessage>
      <RichLabel icon={<IconSad />} label={somethingWentWrong} style={{ paddingBottom: "0.5em" }} />
      <Divider />
      <p>{teamNotified}</p>
      <Button full onTap={() => window.location.reload()}>
        {restartTheApp}
      </Button>
    </FallbackMessage>
  );
}
