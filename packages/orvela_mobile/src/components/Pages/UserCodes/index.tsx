import { defineRoute } from "orvela_mobile/components/Routing/route";
import { SwitchWith404 } from "orvela_mobile/components/Routing/SwitchWith404";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { ServerError } from "orvela_mobile/formatServerErrors";
import { batchViewUpdates, goBackTo, history, type LocationStateForRoute } from "orvela_mobile/history";
import { useLocation } from "orvela_mobile/history/useLocation";
import { RequestHandle } from "orvela_mobile/http/request";
import type { AccessCode } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { getTexts } from "ov-components/Locales/getTexts";
import { UserCodes as texts } from "ov-components/Locales/sections/orvela_mobile/pages/UserCodes";
import { useUnmountSignal } from "ov-components/utils/useUnmountSignal";
import { useEffect } from "react";
import { EnrollmentProgress } from "./EnrollmentProgress";
import { UserCodeEdit } from "./UserCodeEdit";
import { UserCodeList } from "./UserCodeList";

type Lock = DeviceWith<typeof AccessCode>;
type EditedCode = LocationStateForRoute<"/app/devices/user-codes/edit">;

/** The locks whose list of codes may be outdated, because a change isn't complete yet or its reply was lost. */
const doubtfulLocks = new WeakSet<Lock>();

const routes = [
  defineRoute({
    path: "/app/devices/user-codes",
    render: ({ device }) => (
      <UserCodeList
        collection={device.getAccessCodes()}
        onCodeSelected={(schema) => history.push("/app/devices/user-codes/edit", { device, schema })}
      />
    ),
  }),
  defineRoute({
    path: "/app/devices/user-codes/edit",
    render: (edited) => {
      const waitForLock = () => followLock(edited);
      return (
        <UserCodeEdit
          schema={edited.schema}
          codes={edited.device.getAccessCodes()}
          onSave={waitForLock}
          onDelete={waitForLock}
          onFailed={() => doubtfulLocks.add(edited.device)}
        />
      );
    },
  }),
  defineRoute({
    path: "/app/devices/user-codes/progress",
    render: ({ device, schema }) => (
      <EnrollmentProgress
        schema={schema}
        onSuccess={() => {
          doubtfulLocks.delete(device);
          returnToList(device);
        }}
        onFailure={(errors) => returnToForm(device, errors)}
        onLeave={() => returnToList(device)}
      />
    ),
  }),
];

/** The pages for the codes of a lock. */
export function UserCodes({ model }: { model: Lock }) {
  const isListShown = useLocation().pathname === "/app/devices/user-codes";
  const unmountSignal = useUnmountSignal();
  useEffect(() => fetchCodes(model, unmountSignal), [model, unmountSignal]);
  useEffect(() => {
    if (!isListShown) return;
    const read = () => {
      if (doubtfulLocks.has(model)) model.getAccessCodes()?.fetch({ quiet: true });
    };
    read();
    // Loads an outdated list of codes again with each poll, since locks need some time to apply a change.
    Dispatch.on("LOCATION_POLL_TIMER", read);
    return () => void Dispatch.off("LOCATION_POLL_TIMER", read);
  }, [model, isListShown]);
  return <SwitchWith404 routes={routes} />;
}

function fetchCodes(lock: Lock, signal?: AbortSignal) {
  const { loadingUserCodes, notLoaded } = getTexts(texts);
  Dispatch(
    "RUN_PROMISE_WITH_SPINNER",
    async () => {
      try {
        await lock.getAccessCodes()?.fetch();
      } catch (failure) {
        // Shows a message, since an empty list would look as if there were no codes. A request that was aborted by a
        // log-out needs no message.
        const isEnded = failure instanceof RequestHandle && failure.statusText === "abort";
        if (!isEnded) Dispatch("SHOW_TOAST", notLoaded);
      }
    },
    loadingUserCodes,
    signal,
  );
}

/**
 * Opens the page that shows the progress while the lock applies a change. Without a status URL, returns to the list,
 * since the lock has already finished.
 */
function followLock(edited: EditedCode) {
  if (!edited.schema.get("statusUrl")) return returnToList(edited.device);
  // Marks the lock, so that polls update its list of codes if the user returns to the list before the lock has
  // finished.
  doubtfulLocks.add(edited.device);
  history.push("/app/devices/user-codes/progress", edited);
}

function returnToList(lock: Lock) {
  batchViewUpdates(() => {
    fetchCodes(lock);
    goBackTo("/app/devices/user-codes");
  });
}

/** Returns to the form after the lock has refused a change. The form still contains the entered values. */
function returnToForm(lock: Lock, errors: ServerError[]) {
  batchViewUpdates(() => {
    for (const { errorMessage } of errors) Dispatch("SHOW_TOAST", errorMessage);
    fetchCodes(lock);
    goBackTo("/app/devices/user-codes/edit");
  });
}
