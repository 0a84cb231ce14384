import { EmptyPageMessage } from "orvela_mobile/components/EmptyPageMessage";
import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import { PageFrame } from "orvela_mobile/components/PageFrame";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { usePageState } from "orvela_mobile/history/usePageState";
import type { Device } from "orvela_mobile/models/device";
import { RuntimeHistory } from "orvela_mobile/models/mixins/device_features";
import type { RuntimeHistoryReport } from "orvela_mobile/models/mixins/device_features/runtime_history";
import { Button } from "ov-components/Button";
import { Chart } from "ov-components/Chart";
import { useColors } from "ov-components/ColorsProvider";
import { RuntimeHistoryPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/RuntimeHistoryPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { Spinner } from "ov-components/Spinner";
import { Theme } from "ov-components/Theme";
import { UserAgent } from "ov-components/UserAgent";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useElementWidth } from "ov-components/utils/useElementSize";
import { useEffect, useEffectEvent, useState } from "react";

export function RuntimeHistoryPage({ model }: { model: Device }) {
  const { title, loadingDaily, notLoaded, retryButton } = useTexts(texts);
  const { report, isLoading, retry } = useReport(model);
  return (
    <PageFrame name="RuntimeHistoryPage" title={title} fullyLoaded={report !== undefined}>
      {report && <DisplayRuntimeHistory {...report} />}
      {isLoading && <LoadingNotice message={loadingDaily} />}
      {!report && !isLoading && (
        <div style={{ textAlign: "center" }}>
          <EmptyPageMessage>{notLoaded}</EmptyPageMessage>
          <Button onTap={retry}>{retryButton}</Button>
        </div>
      )}
    </PageFrame>
  );
}

function useReport(device: Device) {
  const [report, setReport] = usePageState<RuntimeHistoryReport | undefined>("report", () => undefined);
  const [isLoading, setIsLoading] = useState(report === undefined);

  const load = useEffectEvent(async () => {
    try {
      if (device.hasFeature(RuntimeHistory)) setReport(await device.getDailyRuntimeHistory());
    } catch (failure) {
      // Reports only errors in the app's code, since failed requests have already been shown to the user.
      ErrorReporter.captureMistake(failure);
    }
    setIsLoading(false);
  });
  useEffect(() => {
    if (isLoading) load();
  }, [isLoading]);

  return { report, isLoading: isLoading && report === undefined, retry: () => setIsLoading(true) };
}

/** A loading indicator that doesn't block the back button. */
function LoadingNotice({ message }: { message: string }) {
  const { PRIMARY } = useColors();
  return (
    <div role="status" style={{ ...styles.loading, color: PRIMARY }}>
      <Spinner diameter={96} />
      <div>{message}</div>
    </div>
  );
}

/** Shows the server's chart and a table with the values of each day. Either may be missing. */
function DisplayRuntimeHistory({ chart, table }: RuntimeHistoryReport) {
  const [measureRef, width = 0] = useElementWidth();
  return (
    <div ref={measureRef} style={{ paddingBottom: Theme.Padding.SAFE_AREA_BOTTOM }}>
      <ErrorHandler>
        {chart && (
          <Chart
            config={chart}
            containerStyle={{ height: "75vh" }}
            shouldUseTapForLegend={UserAgent.isIOS()}
          />
        )}
      </ErrorHandler>
      {table && <Figures {...table} fontSize={chooseFontSize(width)} />}
    </div>
  );
}

function Figures({
  headings = [],
  series = [],
  fontSize,
}: NonNullable<RuntimeHistoryReport["table"]> & { fontSize: string }) {
  const { LABEL } = useColors();
  return (
    <table data-component-name="runtimeHistoryTable" style={{ ...styles.table, fontSize, color: LABEL }}>
      <thead>
        <tr>
          <td />
          {headings.map((heading, day) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the first and the last column may have the same heading
            <th key={day} scope="col" style={styles.heading}>
              {heading}
            </th>
          ))}
        </tr>
      </thead>
      <tbody>
        {series.map(({ name, data }) => (
          <tr key={name}>
            <th scope="row" style={styles.name}>
              {name}
            </th>
            {data?.map((figure, day) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the cells are only identified by their position
              <td key={day} style={styles.figure}>
                {figure}
              </td>
            ))}
          </tr>
        ))}
      </tbody>
    </table>
  );
}

/** Chooses the font size of the table, so that the columns of a week fit into `width` pixels. */
function chooseFontSize(width: number) {
  if (width > 704) return "0.7em";
  if (width > 634) return "0.65em";
  return width > 564 ? "0.6em" : "0.5em";
}

const styles = prefixStyles({
  loading: { margin: "20vh 1em 0", textAlign: "center" },
  table: { width: "90%", margin: "0.65em" },
  heading: { width: "3em", textAlign: "right", color: "black" },
  name: { width: "6em", textAlign: "left", color: "black" },
  figure: { textAlign: "right" },
});
