import { Button } from "ov-components/Button";
import { useSignedOutTexts } from "ov-components/ContextWrappers/LanguageContext";
import { IconSad } from "ov-components/Icons";
import { Divider } from "ov-components/ItemList";
import { RichLabel } from "ov-components/RichLabel";
import { FallbackMessage } from "./FallbackMessage";

/** Stands in place of a page that failed, with the one way out that always works. */
export function ErrorPage() {
  const { somethingWentWrong, teamNotified, restartTheApp } =
    useSignedOutTexts().orvela_mobile.pages.ErrorPage;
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
