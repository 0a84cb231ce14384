import { FallbackMessage } from "orvela_mobile/components/FallbackMessage";
import { Environment } from "orvela_mobile/environment";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import { useLocation } from "orvela_mobile/history/useLocation";
import { Button } from "ov-components/Button";
import { NotFoundPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/NotFoundPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { describeLocation } from "./describeLocation";

/** Shown for a path that no route matches. */
export function NotFoundPage() {
  const { pageNotFound, goBack } = useTexts(texts);
  const location = useLocation();

  const leave = () => {
    if (history.index > 0) history.goBack();
    else clearHistoryAndPush("/");
  };

  return (
    <FallbackMessage>
      <div style={{ fontSize: "3em", textAlign: "center" }}>404</div>
      <p style={{ textAlign: "center" }}>{pageNotFound}</p>
      {!Environment.isProductionDeployTarget() && (
        <pre style={{ overflowX: "auto", fontFamily: "monospace", fontSize: "0.7em" }}>
          {`// history.location:\n\n${describeLocation(location)}\n\n// (this box is not shown in prod)`}
        </pre>
      )}
      <Button full onTap={leave}>
        {goBack}
      </Button>
    </FallbackMessage>
  );
}
