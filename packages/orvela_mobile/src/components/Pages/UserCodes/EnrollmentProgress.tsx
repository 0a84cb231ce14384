import { BarberPole } from "orvela_mobile/components/BarberPole";
import { PageFrame } from "orvela_mobile/components/PageFrame";
import { BackButton } from "orvela_mobile/components/TopBar/BackButton";
import { useChanges } from "orvela_mobile/flux_like/hooks";
import type { ServerError } from "orvela_mobile/formatServerErrors";
import type { UserCodeSchema } from "orvela_mobile/models/user_code_schema";
import { Theme } from "ov-components/Theme";
import { useHasElapsed } from "ov-components/utils/useHasElapsed";
import { useLatest } from "ov-components/utils/useLatest";
import { useEffect, useState } from "react";

/** The initial value of the progress bar, so that the bar is never empty. */
const FIRST_VALUE = 0.05;

/** How long the user has to wait until a back button appears, in milliseconds. Some locks never answer. */
const PATIENCE = 30_000;

interface EnrollmentProgressProps {
  schema: UserCodeSchema;
  onSuccess: () => void;
  onFailure: (errors: ServerError[]) => void;
  /** Called when the user doesn't want to wait any longer. */
  onLeave: () => void;
}

/** Shows the progress while a lock stores or deletes a code. */
export function EnrollmentProgress({ schema, onLeave, ...outcomes }: EnrollmentProgressProps) {
  const [value, setValue] = useState(FIRST_VALUE);
  const isSlow = useHasElapsed(PATIENCE);
  const latestOutcomes = useLatest(outcomes);
  useChanges(schema, "userCodeSave:update");

  useEffect(() => {
    const advance = () => setValue((reached) => Math.max(reached, Number(schema.get("progress"))));
    const succeed = () => latestOutcomes.current.onSuccess();
    const fail = (_: unknown, errors: ServerError[]) => latestOutcomes.current.onFailure(errors);
    schema.on("progressUpdate", advance);
    schema.on("userCodeSave:success", succeed);
    schema.on("userCodeSave:failure", fail);
    const monitor = schema.monitorStatus();
    return () => {
      monitor?.stopPolling();
      schema.off("progressUpdate", advance);
      schema.off("userCodeSave:success", succeed);
      schema.off("userCodeSave:failure", fail);
    };
  }, [schema, latestOutcomes]);

  const message = schema.get("message") as string | undefined;
  return (
    <PageFrame
      name="EnrollmentProgress"
      title={schema.get("name") as string}
      iconLeft={isSlow ? <BackButton onTap={onLeave} /> : null}
      buttons={null}
    >
      <div style={{ ...Theme.Styles.column, padding: "1em" }}>
        <div role="status" style={{ minHeight: "1.5em", marginBottom: "1.5em" }}>
          {message}
        </div>
        <BarberPole value={value} aria-label={message} />
      </div>
    </PageFrame>
  );
}
