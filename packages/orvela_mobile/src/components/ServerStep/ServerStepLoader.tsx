import { SpinnerOverlay } from "orvela_mobile/components/SpinnerOverlay";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { changeUser, openSignedOutPage } from "orvela_mobile/flux_like/action_handlers/user";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";
import { getRefusal } from "orvela_mobile/http/getRefusal";
import { RequestHandle } from "orvela_mobile/http/request";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import type { Schema } from "orvela_mobile/models/schema";
import { BackButtonResponder } from "ov-components/BackButtonResponder";
import { getTexts } from "ov-components/Locales/getTexts";
import { ServerStep as texts } from "ov-components/Locales/sections/orvela_mobile/ServerStep";
import { useUnmountSignal } from "ov-components/utils/useUnmountSignal";
import { type ReactNode, useEffect, useState } from "react";

interface ServerStepLoaderProps {
  /** Loads the form. Called once. */
  load: () => Promise<Schema>;
  loadingMessage?: string;
  children: (schema: Schema) => ReactNode;
}

/** Shows a spinner until the form was loaded. If loading fails, leaves the page and shows an error message. */
export function ServerStepLoader({ load, loadingMessage, children }: ServerStepLoaderProps) {
  const [schema, setSchema] = useState<Schema>();
  const unmountSignal = useUnmountSignal();

  // biome-ignore lint/correctness/useExhaustiveDependencies: loads the form only once
  useEffect(() => {
    load().then(
      (loaded) => setSchema(loaded),
      (failure) => {
        if (unmountSignal.aborted) return;
        ErrorReporter.captureMistake(failure);
        giveUp(describe(failure));
      },
    );
  }, []);

  return (
    <>
      <BackButtonResponder onPressed={leave} />
      {schema ? children(schema) : <SpinnerOverlay message={loadingMessage} />}
    </>
  );
}

/**
 * Handles the phone's Back button while the form is loading, and afterwards if the page shows no back button. If a
 * link has opened the page, there is no previous page, and the app starts normally.
 */
function leave() {
  if (Store.spinnerShown) return { handled: true };
  if (history.index > 0) history.goBack();
  else changeUser();
  return { handled: true };
}

/**
 * Leaves the page after a failure. If a link has opened the page and the phone is signed in without an app lock, the
 * user returns to the signed-in app.
 */
function giveUp(message: string) {
  const isOpenedByLink = history.index === 0;
  if (!isOpenedByLink || !LocalSettings.isActivated() || LocalSettings.lockRequired()) {
    return openSignedOutPage("/welcome", message);
  }
  changeUser();
  Dispatch("SHOW_TOAST", message);
}

function describe(failure: unknown): string {
  const { errorToast, networkError } = getTexts(texts);
  if (!(failure instanceof RequestHandle)) return errorToast;
  if (failure.isLost()) return networkError;
  return getRefusal(failure.responseJSON) ?? errorToast;
}
