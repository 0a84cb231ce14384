import { ErrorReporter } from "orvela_mobile/error_reporter";
import { type OrvelaLocation, setHistory } from "orvela_mobile/history";
import { createHistory } from "orvela_mobile/history/createHistory";
import { useLocation } from "orvela_mobile/history/useLocation";
import { getLanguageTag } from "ov-components/Locales/locale";
import { useLocale } from "ov-components/Locales/useTexts";
import { useLayoutEffect, useState } from "react";
import { ErrorHandler } from "./ErrorHandler";
import { GlobalBlockingSpinner } from "./GlobalBlockingSpinner";
import { ErrorPage } from "./Pages/ErrorPage";
import { RootRoutes } from "./Routing/RootRoutes";
import { Toaster } from "./Toaster";
import { useDarkMode } from "./useDarkMode";

interface AppProps {
  /** The initial history entries. By default there is only "/". */
  initialEntries?: readonly Pick<OrvelaLocation, "pathname" | "state">[];
  initialIndex?: number;
}

/** The root component of the app. */
export function App({ initialEntries, initialIndex }: AppProps) {
  // Creates the navigation history before anything is rendered, since pages and action handlers may navigate
  // immediately.
  useState(() => setHistory(createHistory(initialEntries, initialIndex)));
  return (
    <ErrorHandler fallback={<ErrorPage />}>
      <CurrentRoute />
      <Toaster />
      <GlobalBlockingSpinner />
    </ErrorHandler>
  );
}

function CurrentRoute() {
  const { pathname, key } = useLocation();
  useBodyInDarkMode();
  useSpokenLanguage();

  // biome-ignore lint/correctness/useExhaustiveDependencies: each history entry gets a breadcrumb
  useLayoutEffect(() => {
    ErrorReporter.addBreadcrumb({ category: "Route changed", level: "info", message: pathname });
  }, [key]);

  return (
    <>
      <div id="current-route" data-pathname={pathname} style={{ display: "none" }} />
      <RootRoutes />
    </>
  );
}

/** Sets the document's language, which screen readers use. */
function useSpokenLanguage() {
  const language = getLanguageTag(useLocale());
  useLayoutEffect(() => {
    document.documentElement.lang = language;
  }, [language]);
}

/** Applies the dark mode's filter to the body, which also contains dialogs and toasts. */
function useBodyInDarkMode() {
  const { isDarkMode, maybeInvert } = useDarkMode();
  useLayoutEffect(() => {
    document.body.style.filter = maybeInvert.filter;
    document.body.style.setProperty("--dimming", isDarkMode ? "white" : "black");
    document.body.style.setProperty("--true-colors", maybeInvert.filter || "none");
    // Colours the area behind the body, which is visible during overscrolling. The filter for dark mode only affects
    // the body.
    document.documentElement.style.backgroundColor = isDarkMode ? "black" : "";
  }, [isDarkMode, maybeInvert.filter]);
}
