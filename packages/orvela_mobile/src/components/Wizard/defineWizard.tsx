import { Page, StaticSizedArea } from "orvela_mobile/components/Page";
import { AppBarWrapper } from "orvela_mobile/components/TopBar/AppBarWrapper";
import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { pollSoon } from "orvela_mobile/flux_like/action_handlers/polling";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { initialState } from "orvela_mobile/flux_like/store/initial_state";
import type { LocationStateForRoute, RoutePath } from "orvela_mobile/history";
import { useLocation } from "orvela_mobile/history/useLocation";
import { LinearProgress } from "ov-components/LinearProgress";
import type { Text } from "ov-components/Locales/Text";
import { useTexts } from "ov-components/Locales/useTexts";
import { Fragment, type ReactNode, useEffect, useMemo, useState } from "react";
import { Skip } from "./Skip";
import { type WizardButtons, WizardFooter } from "./WizardFooter";
import { createWizardMoves, type WizardMoves, type WizardRecord, type WizardRecordName } from "./wizardMoves";

/** The data and functions that each step gets. */
interface Wizard<Step extends string, Fields, Arguments> extends WizardMoves<Step, Fields> {
  /** The data that previous steps have collected. */
  record: Fields;
  /** The page arguments of the wizard. */
  given: Arguments;
}

export interface WizardStep<Step extends string, ItsWizard> {
  /** The value of the progress bar. Without a value, the step has no progress bar. */
  progress?: number;
  /** Whether the back button is hidden. */
  hasNoWayBack?: boolean;
  /** If this function returns a step, that step is opened instead of this one, whose work is already done. */
  skipTo?: (wizard: ItsWizard) => Step | false | null;
  /** The step that the button "Continue" opens. */
  continueTo?: Step;
  /** Other buttons instead of "Continue". */
  buttons?: (wizard: ItsWizard) => WizardButtons;
  render?: (wizard: ItsWizard) => ReactNode;
}

interface WizardDefinition<Base extends RoutePath, Name extends WizardRecordName, Step extends string> {
  /** The name of the wizard's page, which tests can find in the document. */
  name: string;
  /**
   * The path that opens the wizard. The paths of its steps consist of a group and a name, such as
   * "errors/ErrorInvalidUserKey".
   */
  base: Base;
  record: Name;
  /** The titles by step or group. The title of a group applies to all its steps that have no title of their own. */
  titles: Record<string, Text>;
  /** The maximum of the progress bar. */
  progressMaximum: number;
  /** The step that "Start Over" opens. */
  firstStep: NoInfer<Step>;
  /** Renders an element at the right of the app bar. */
  renderBarItem?: (
    wizard: Wizard<NoInfer<Step>, WizardRecord<Name>, LocationStateForRoute<Base>>,
  ) => ReactNode;
  /** The steps by path. The step "" belongs to the wizard's own path and only opens the first real step. */
  steps: Record<
    Step,
    WizardStep<NoInfer<Step>, Wizard<NoInfer<Step>, WizardRecord<Name>, LocationStateForRoute<Base>>>
  >;
}

/**
 * Creates the page of a wizard from its steps. The page needs a single route with `isPrefix`:
 *
 *     export const KV508EnrollmentWizard = defineWizard({
 *       base: "/app/kv508/enrollment-wizard",
 *       record: "kv508Enrollment",
 *       steps: {
 *         "00_prepare_enrollment/StepEnrollmentOverview": {
 *           progress: 0,
 *           continueTo: "01_putting_thermostat_in_join_mode/StepPressMenuButtonOn508",
 *           render: () => <StepEnrollmentOverview />,
 *         },
 *         …
 */
export function defineWizard<
  Base extends RoutePath,
  Name extends WizardRecordName,
  const Step extends string,
>(definition: WizardDefinition<Base, Name, Step>) {
  return () => <WizardPage definition={definition} />;
}

function WizardPage<Base extends RoutePath, Name extends WizardRecordName, Step extends string>({
  definition,
}: {
  definition: WizardDefinition<Base, Name, Step>;
}) {
  const { name, base, titles, progressMaximum, renderBarItem, steps } = definition;
  const entry = useLocation();
  const record = useStore(definition.record) as WizardRecord<Name>;
  const given = entry.state as LocationStateForRoute<Base>;
  const moves = useMemo(
    () => createWizardMoves<Step, WizardRecord<Name>>(definition, entry),
    [definition, entry],
  );
  const wizard = { ...moves, record, given };

  const [opened] = useState(given as { onWizardLeave?: () => void } | undefined);
  useEffect(
    () => () => {
      opened?.onWizardLeave?.();
      // Deletes the collected data when the wizard closes, since they contain the Wi-Fi password.
      setValueAtPath(definition.record, initialState[definition.record] as never);
      // Updates the building, since the wizard may have added or reconnected a device while polling was paused.
      pollSoon();
    },
    [opened, definition],
  );

  const path = entry.pathname.slice(base.length + 1);
  const [group] = path.split("/");
  const titlesByPath = useTexts(titles);
  const step = Object.hasOwn(steps, path) ? steps[path as Step] : undefined;
  const nextStep = step?.skipTo?.(wizard);
  const { progress, continueTo, hasNoWayBack } = step ?? {};
  const buttons = continueTo ? { continue: () => moves.push(continueTo) } : step?.buttons?.(wizard);

  return (
    <Page name={name} fullyLoaded>
      <AppBarWrapper>
        <CommonAppBarContainer
          title={titlesByPath[path] ?? titlesByPath[group] ?? ""}
          iconLeft={hasNoWayBack ? null : undefined}
          iconRight={renderBarItem?.(wizard) || null}
        />
      </AppBarWrapper>
      {progress !== undefined && (
        <StaticSizedArea>
          <LinearProgress max={progressMaximum} value={progress} />
        </StaticSizedArea>
      )}
      {/* The key mounts each step anew. A step must not continue the video or the work of the previous one, and the
          second tap of a double tap must not press its button. */}
      <Fragment key={entry.key}>
        {nextStep ? <Skip onDrawn={() => moves.replace(nextStep)} /> : step?.render?.(wizard)}
        {buttons && <WizardFooter buttons={buttons} />}
      </Fragment>
    </Page>
  );
}
