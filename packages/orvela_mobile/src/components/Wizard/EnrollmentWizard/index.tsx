import { Page } from "orvela_mobile/components/Page";
import { AppBarWrapper } from "orvela_mobile/components/TopBar/AppBarWrapper";
import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { Skip } from "orvela_mobile/components/Wizard/Skip";
import { Environment } from "orvela_mobile/environment";
import { usePollingPause } from "orvela_mobile/flux_like/usePollingHold";
import { history, type LocationStateForRoute, type OrvelaLocation } from "orvela_mobile/history";
import { useLocation } from "orvela_mobile/history/useLocation";
import type { Schema } from "orvela_mobile/models/schema";
import { EnrollmentWizardAppBar as texts } from "ov-components/Locales/sections/orvela_mobile/EnrollmentWizard/EnrollmentWizardAppBar";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { Spinner } from "ov-components/Spinner";
import { useHasElapsed } from "ov-components/utils/useHasElapsed";
import { ChooseADevice } from "./ChooseADevice";
import { EnrollDevice } from "./EnrollDevice";
import { EnrollingDevice } from "./EnrollingDevice";
import { start508Enrollment } from "./start508Enrollment";
import { startZephlinEnrollmentWizard } from "./startZephlinEnrollmentWizard";

interface EnrollmentWizardProps {
  /** The forms for all kinds of devices. Undefined while they are loading. Only the first step needs them. */
  enrollablesSchema: Schema | undefined;
  onWizardFinish: () => void;
}

/**
 * The wizard that adds a device to the current building: the user chooses the kind of device, fills in its form and
 * follows the instructions.
 */
export function EnrollmentWizard({ enrollablesSchema, onWizardFinish }: EnrollmentWizardProps) {
  const entry = useLocation();
  const isSlow = useHasElapsed(200);
  usePollingPause();
  const isReady = enrollablesSchema !== undefined || entry.pathname !== "/app/devices/add";

  return (
    <Page name="EnrollmentWizard" fullyLoaded={isReady}>
      <AppBarWrapper>
        <CommonAppBarContainer title={useTitle(entry)} iconRight={null} />
      </AppBarWrapper>
      {isReady && (
        <Step entry={entry} enrollablesSchema={enrollablesSchema} onWizardFinish={onWizardFinish} />
      )}
      {!isReady && isSlow && (
        <div style={{ margin: "auto" }}>
          <Spinner diameter={96} />
        </div>
      )}
    </Page>
  );
}

function useTitle({ pathname, state }: OrvelaLocation): string {
  const { connect, enroll, enrolling, device } = useTexts(texts);
  const { enrollableSchema, enrollable } = (state ?? {}) as Partial<EnrollState & EnrollingState>;
  if (pathname === "/app/devices/add/enroll-device") {
    return template(enroll, { device: (enrollableSchema?.get("title") as string) || device });
  }
  if (pathname === "/app/devices/add/enrolling-device") {
    return template(enrolling, { device: enrollable?.get("name") || device });
  }
  return connect;
}

type EnrollState = LocationStateForRoute<"/app/devices/add/enroll-device">;
type EnrollingState = LocationStateForRoute<"/app/devices/add/enrolling-device">;

interface StepProps extends EnrollmentWizardProps {
  entry: OrvelaLocation;
}

function Step({ entry, enrollablesSchema, onWizardFinish }: StepProps) {
  function enroll(enrollableSchema: Schema) {
    switch (enrollableSchema.get("clientside_enrollment_method")) {
      case "KV508EnrollmentWizard":
        return start508Enrollment(enrollableSchema, onWizardFinish);
      case "ZephlinEnrollmentWizard":
        return startZephlinEnrollmentWizard(enrollableSchema, onWizardFinish);
      default:
        history.push("/app/devices/add/enroll-device", { enrollableSchema });
    }
  }
  // Does nothing if the user has already left this step, so that a second tap doesn't leave the form too.
  const returnToForm = () => {
    if (history.location === entry) history.goBack();
  };

  switch (entry.pathname) {
    case "/app/devices/add": {
      if (!enrollablesSchema) return null;
      const [firstSchema] = enrollablesSchema.getChildSchemas();
      // Skips the choice of a kind of device in commercial buildings, which have only one kind.
      if (Environment.isCommercial() && firstSchema) {
        const showFirstForm = () =>
          history.replace("/app/devices/add/enroll-device", { enrollableSchema: firstSchema });
        return <Skip onDrawn={showFirstForm} />;
      }
      return <ChooseADevice enrollablesSchema={enrollablesSchema} onEnrollableSchemaSelected={enroll} />;
    }
    case "/app/devices/add/enroll-device":
      return (
        <EnrollDevice
          enrollableSchema={(entry.state as EnrollState).enrollableSchema}
          showNextStep={(enrollable) => history.push("/app/devices/add/enrolling-device", { enrollable })}
        />
      );
    case "/app/devices/add/enrolling-device":
      return (
        <EnrollingDevice
          enrollable={(entry.state as EnrollingState).enrollable}
          onWizardFinish={onWizardFinish}
          onEnrollmentFailure={returnToForm}
          onEnrollmentCancelled={returnToForm}
        />
      );
    default:
      return null;
  }
}
