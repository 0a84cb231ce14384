import { BarberPole } from "orvela_mobile/components/BarberPole";
import { useLitScreen } from "orvela_mobile/components/Wizard/useLitScreen";
import { WizardFooter } from "orvela_mobile/components/Wizard/WizardFooter";
import { WizardStepWrapper } from "orvela_mobile/components/Wizard/WizardStepWrapper";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useChanges } from "orvela_mobile/flux_like/hooks";
import type { ServerError } from "orvela_mobile/formatServerErrors";
import { Emitter } from "orvela_mobile/framework/emitter";
import type { Enrollable } from "orvela_mobile/models/enrollable";
import { getTexts } from "ov-components/Locales/getTexts";
import { EnrollingDevice as texts } from "ov-components/Locales/sections/orvela_mobile/EnrollmentWizard/EnrollingDevice";
import { template } from "ov-components/Locales/template";
import { MinutesAndSecondsUntil } from "ov-components/MinutesAndSecondsUntil";
import { ServerHtml } from "ov-components/ServerHtml";
import { useEffect, useEffectEvent, useState } from "react";

interface EnrollingDeviceProps {
  enrollable: Enrollable;
  onWizardFinish: () => void;
  onEnrollmentFailure: () => void;
  onEnrollmentCancelled: () => void;
}

/**
 * Shows the instructions for adding a device, and the progress. If the user leaves the page, the device isn't added.
 */
export function EnrollingDevice({ enrollable, ...outcomes }: EnrollingDeviceProps) {
  const [expirationTime, setExpirationTime] = useState(enrollable.get("expiresAt"));
  useChanges(enrollable, "enroll:update");
  useLitScreen();

  const succeed = useEffectEvent(() => {
    const { enrollmentSuccessfulTemplate } = getTexts(texts);
    Dispatch("SHOW_TOAST", template(enrollmentSuccessfulTemplate, { name: enrollable.get("name") ?? "" }));
    outcomes.onWizardFinish();
  });
  const fail = useEffectEvent(([error]: ServerError[]) => {
    Dispatch("SHOW_TOAST", error?.errorMessage ?? getTexts(texts).enrollmentFailed);
    outcomes.onEnrollmentFailure();
  });

  useEffect(() => {
    const listener = new Emitter();
    let hasSucceeded = false;
    listener.listenTo(enrollable, "enroll:update", () => setExpirationTime(undefined));
    listener.listenTo(enrollable, "enroll:success", () => {
      hasSucceeded = true;
      Dispatch("APP_IS_NO_LONGER_POLLING_ENROLLMENT_STATUS");
      succeed();
    });
    listener.listenTo(enrollable, "enroll:failure", (_, errors: ServerError[]) => fail(errors));
    enrollable.monitorStatus();
    return () => {
      listener.stopListening();
      if (!hasSucceeded) enrollable.cancelEnrollment().catch(() => {});
    };
  }, [enrollable]);

  const canCancel = enrollable.canCancelEnrollment();
  return (
    <>
      <WizardStepWrapper addButtonPadding={canCancel}>
        <ServerHtml
          className="enrollment-instructions"
          html={enrollable.get("message") ?? ""}
          style={{ margin: "1em 0" }}
        />
        {expirationTime !== undefined && (
          <div style={{ fontSize: "5em", textAlign: "center" }}>
            <MinutesAndSecondsUntil when={expirationTime} />
          </div>
        )}
        {/* The bar is full until the server reports the progress, since only the filled part has moving stripes. */}
        <BarberPole value={enrollable.get("progress") ?? 1} aria-label={enrollable.get("name")} />
      </WizardStepWrapper>
      {canCancel && <WizardFooter buttons={{ cancel: outcomes.onEnrollmentCancelled }} />}
    </>
  );
}
