import { Backstage } from "orvela_mobile/backstage";
import type { LinkRecord } from "orvela_mobile/framework/link";
import { http } from "orvela_mobile/http/client";
import type { RequestHandle } from "orvela_mobile/http/request";
import { type AttributesOf, flag, link, list, record, text } from "orvela_mobile/models/fields";
import { getBackstagePollingPath } from "orvela_mobile/models/followLink";
import { getTexts } from "ov-components/Locales/getTexts";
import { advanced_info as texts } from "ov-components/Locales/sections/orvela_mobile/models/advanced_info";
import { defineFeature } from "./defineFeature";

const item = {
  /**
   * The item's name, which also identifies the item in the device's attributes. An item without a label is a heading.
   */
  label: text,
  value: text,
  /** The link that requests the item's value from the device, which takes a while. */
  load_link: link,
  load_link_label: text,
  /** Whether the device's answer is shown in a dialog instead of the item's row. */
  alert_result: flag,
  /** A warning that the user has to confirm before the value is requested. */
  warning_message: text,
  timeout_message: text,
};

export type AdvancedInfoItem = AttributesOf<typeof item>;

export interface LoadedInfo {
  value?: string;
  /** When the value was loaded, in milliseconds since 1970. */
  time?: number;
}

/**
 * The state of the page with the technical data. Stored in the device's attributes, so that closing the page doesn't
 * reset it.
 */
interface AdvancedInfoAttributes {
  advancedInfoDisplayed?: boolean;
  /** The label of the item that is being loaded. */
  advancedInfoLoading?: string;
  advancedInfoLoadedValues?: Record<string, LoadedInfo>;
}

const REPLIES_TO_WAIT_FOR = 60;

/** Technical data for support staff, some of which are requested from the device on demand. */
export const AdvancedInfo = defineFeature("advanced_info", {
  fields: { items: list(record(item)) },
  attributes: (): AdvancedInfoAttributes => ({}),

  operations(device, feature) {
    const getLoadedValues = () => device.get("advancedInfoLoadedValues") ?? {};
    const setAdvancedInfoLoading = (label: string) => device.set({ advancedInfoLoading: label });
    const unsetAdvancedInfoLoading = () => device.unset("advancedInfoLoading");

    return {
      getAdvancedInfoItems: () => feature.record.items ?? [],

      getAdvancedInfoDisplayed: () => Boolean(device.get("advancedInfoDisplayed")),
      setAdvancedInfoDisplayed: () => device.set({ advancedInfoDisplayed: true }),
      unsetAdvancedInfoDisplayed: () => device.unset("advancedInfoDisplayed"),

      setAdvancedInfoLoading,
      unsetAdvancedInfoLoading,

      getAdvancedInfoLoadedValue: (label: string): LoadedInfo => getLoadedValues()[label] ?? {},
      setAdvancedInfoLoadedValue(label: string, value?: string) {
        device.set({
          advancedInfoLoadedValues: { ...getLoadedValues(), [label]: { value, time: Date.now() } },
        });
      },
      unsetAdvancedInfoLoadedValue(label: string) {
        const { [label]: _dropped, ...others } = getLoadedValues();
        device.set({ advancedInfoLoadedValues: others });
      },

      /** Resolves with the device's answer, or rejects with an error whose message can be shown. */
      async makeAdvancedInfoRequest(item: AdvancedInfoItem): Promise<string | undefined> {
        if (!item.load_link) throw new Error(getTexts(texts).errorOccurred);
        setAdvancedInfoLoading(item.label ?? "");
        try {
          return await askDevice(item.load_link, item.timeout_message);
        } finally {
          unsetAdvancedInfoLoading();
        }
      },
    };
  },
});

async function askDevice(link: LinkRecord, timeoutMessage: string | undefined): Promise<string | undefined> {
  const reply = await http
    .send({ url: link.href, method: link.method || "POST" })
    .catch(({ status, statusText }: RequestHandle) => {
      throw new Error(status ? `error - ${statusText}` : statusText);
    });
  const pollingPath = getBackstagePollingPath(reply);
  if (!pollingPath) throw new Error(getTexts(texts).errorOccurred);
  return new Promise((resolve, reject) => {
    new Backstage(pollingPath, {
      maxRequestsCount: REPLIES_TO_WAIT_FOR,
      success: ({ options }) => resolve(options?.message),
      // Rejects with the server's message. `state` is undefined if the device hasn't answered before the final poll.
      error: (_errors, _request, state) =>
        reject(new Error((state ? state.message : timeoutMessage) || getTexts(texts).errorOccurred)),
    }).startPolling();
  });
}
