import { isNil, omitBy } from "es-toolkit";
import { Store } from "orvela_mobile/flux_like/store";
import type { CannedAnswer, CannedRequest } from "orvela_mobile/http/canned_answers";
import { CannedSession } from "./canned_session";
import {
  answerBuilding,
  answerCommands,
  answerModeActivation,
  answerRecords,
  answerSaves,
  answerSession,
  apiResponse,
  makeEventList,
  readBody,
} from "./fixtures/demo_answers";
import type { DemoRecord } from "./fixtures/demo_records";
import { location } from "./fixtures/location";

const records = location._urlMap;

/** The demo of the residential edition. Changes of its thermostat, locks and lights are stored. */
export class DemoSession extends CannedSession {
  override makeAnswers(): CannedAnswer[] {
    return [
      answerSession(location, {
        can_control_automations: true,
        can_manage_locks: true,
        can_view_videos: true,
        can_receive_notifications: true,
      }),
      answerBuilding(location),
      answerModeActivation(location),
      { url: /automations/, reply: apiResponse(records.automations) },
      { url: /events/, reply: answerEvents },
      { url: /videos/, reply: apiResponse(records.videos) },
      ...answerRecords(location),
      { method: "DELETE", url: /automation/, reply: apiResponse({}) },
      answerSaves(location),
      { method: "POST", url: /thermostat.*\/(mode)/, reply: setMode },
      { method: "POST", url: /thermostat.*\/(setpoints)/, reply: setSetpoints },
      { method: "POST", url: /lock.*\/(lock|unlock|activate)$/, captures: ["action"], reply: turnLock },
      { method: "POST", url: /switch.*\/(on|off)$/, captures: ["action"], reply: turnSwitch },
      answerCommands,
    ];
  }
}

/** Answers requests for the demo's events, either of all devices or of a single device. */
function answerEvents({ url }: CannedRequest): string {
  const [, filter = "_NO_FILTER_"] = /events\??([\w=]+)$/.exec(url) ?? [];
  return apiResponse(makeEventList(url, Store.demoModeEvents[filter]));
}

interface Thermostat extends DemoRecord {
  setpoints: { heat?: number; cool?: number };
  settings: { current_value: number }[];
  features: { setpoint_heat?: number; setpoint_cool?: number }[];
}

const OFF = 0;
const HEAT = 1;
const COOL = 2;
const AUTO = 3;

/** Changes the mode of the demo's thermostat and hides the setpoints that the new mode doesn't use. */
function setMode({ url, data }: CannedRequest): string {
  const thermostat = records[url.replace(/\/mode\/?$/, "")] as Thermostat;
  const mode = Number(readBody(data).value);
  thermostat.settings[0].current_value = mode;
  if ([OFF, HEAT, COOL, AUTO].includes(mode)) {
    const { heat, cool } = thermostat.setpoints;
    thermostat.features[0].setpoint_heat = mode === HEAT || mode === AUTO ? heat : undefined;
    thermostat.features[0].setpoint_cool = mode === COOL || mode === AUTO ? cool : undefined;
  }
  return apiResponse(thermostat);
}

/**
 * Stores new setpoints of the demo's thermostat. They are copied to the thermostat's features when its mode changes.
 */
function setSetpoints({ url, data }: CannedRequest): string {
  const thermostat = records[url.replace(/\/setpoints$/, "")] as Thermostat;
  Object.assign(thermostat.setpoints, omitBy(readBody(data), isNil));
  return apiResponse(thermostat);
}

interface Lock extends DemoRecord {
  features: { is_locked?: boolean; is_unlocked?: boolean }[];
}

function turnLock({ url, captures: { action } }: CannedRequest): string {
  const lock = records[url.slice(0, -`/${action}`.length)] as Lock;
  if (action === "lock") {
    const icon = { name: "lock_locked", modifiers: [] };
    Object.assign(lock, { current_state: "locked", current_action: "unlock", status: "Locked", icon });
  } else if (action === "unlock") {
    const icon = { name: "lock_unlocked", modifiers: ["insecure"] };
    Object.assign(lock, { current_state: "unlocked", current_action: "lock", status: "Unlocked", icon });
  }
  // Also updates the lock's features, from which the app's lock control reads whether the lock is locked.
  const [locking, unlocking] = lock.features;
  locking.is_locked = lock.current_state === "locked";
  unlocking.is_unlocked = !locking.is_locked;
  return apiResponse(lock);
}

function turnSwitch({ url, captures: { action } }: CannedRequest): string {
  const lights = records[url.slice(0, -`/${action}`.length)];
  const isOff = action === "off";
  Object.assign(lights, { value: isOff ? 0 : 255, icon: { name: isOff ? "switch_off" : "switch_on" } });
  return apiResponse(lights);
}
