import type { CannedAnswer } from "orvela_mobile/http/canned_answers";
import { CannedSession } from "./canned_session";
import { makeCommercialEvents } from "./fixtures/commercial_events";
import { location } from "./fixtures/commercial_location";
import {
  answerBuilding,
  answerCommands,
  answerModeActivation,
  answerRecords,
  answerSaves,
  answerSession,
  apiResponse,
  makeEventList,
} from "./fixtures/demo_answers";
import { runtimeHistory } from "./fixtures/runtime_history";
import { activeSchedule, savedSchedules } from "./fixtures/schedules";

/** The demo of the commercial edition. Its thermostats accept all changes, but only new names are stored. */
export class CommercialDemoSession extends CannedSession {
  override makeAnswers(): CannedAnswer[] {
    return [
      answerSession(location),
      answerBuilding(location),
      answerModeActivation(location),
      { url: /automations/, reply: apiResponse() },
      { url: /events/, reply: ({ url }) => apiResponse(makeEventList(url, makeCommercialEvents())) },
      ...answerRecords(location),
      { url: /mobile\/runtime_history/, reply: apiResponse(runtimeHistory) },
      {
        method: "POST",
        url: /thermostat_schedules.*\/get_active_schedule/,
        reply: apiResponse(activeSchedule),
      },
      { method: "GET", url: /schedules/, reply: apiResponse(savedSchedules) },
      answerSaves(location),
      answerCommands,
    ];
  }
}
