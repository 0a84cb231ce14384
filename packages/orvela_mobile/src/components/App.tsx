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
  /** Where the history starts: "/", unless a caller wants to see the app at another place. */
  initialEntries?: readonly Pick<OrvelaLocation, "pathname" | "state">[];
  initialIndex?: number;
}

/** The root of all screens, mounted once in a run. */
export function App({ initialEntries, initialIndex }: AppProps) {
  // Pages, guards and handlers navigate from their first moment on, so the history is there before them.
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: one trace for each entry, also of the same path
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

/** Screen readers speak the page in the language that it is marked with. */
function useSpokenLanguage() {
  const language = getLanguageTag(useLocale());
  useLayoutEffect(() => {
    document.documentElement.lang = language;
  }, [language]);
}

/** Dialogs and toasts lie on the body too, so the filter that darkens the app belongs there. */
function useBodyInDarkMode() {
  const { isDarkMode, maybeInvert } = useDarkMode();
  useLayoutEffect(() => {
    document.body.style.filter = maybeInvert.filter;
    document.body.style.setProperty("--dimming", isDarkMode ? "white" : "black");
    document.body.style.setProperty("--true-colors", maybeInvert.filter || "none");
    // The filter doesn't reach what an overscroll shows behind the body.
    document.documentElement.style.backgroundColor = isDarkMode ? "black" : "";
  }, [isDarkMode, maybeInvert.filter]);
}
