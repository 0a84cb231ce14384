import type { Automation } from "orvela_mobile/models/automation";
import type { Device } from "orvela_mobile/models/device";
import type { Enrollable } from "orvela_mobile/models/enrollable";
import type { Location } from "orvela_mobile/models/location";
import type { AccessCode, Camera, Schedule } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import type { ScheduleModel } from "orvela_mobile/models/mixins/device_features/schedule";
import type { GenericInputSensor } from "orvela_mobile/models/mixins/device_features/vantor";
import type { Phone } from "orvela_mobile/models/phone";
import type { RecordedVideo } from "orvela_mobile/models/recorded_video";
import type { Schema } from "orvela_mobile/models/schema";
import type { ScratchPad } from "orvela_mobile/models/scratch_pad";
import type { UserCodeSchema } from "orvela_mobile/models/user_code_schema";
import type {
  KV508EnrollmentArguments,
  KV508WifiConfigurationArguments,
  WifiConfigurationArguments,
  ZephlinEnrollmentArguments,
} from "./wizardArguments";

/**
 * Every path of the app with the arguments that its page needs, or `undefined` for none. Arguments are kept by
 * reference, so they may hold models and callbacks.
 */
export interface RouteToLocationStateMappings {
  "/": undefined;
  "/welcome": undefined;
  "/pin-entry/create": { isPinReset: boolean } | undefined;
  "/pin-entry/validate": undefined;
  "/reauth": {
    title: string;
    prompt: string;
    submitButtonText?: string;
    /** Further parameters of the sign-in request. */
    authenticationParams?: Record<string, string>;
    onUserAuthenticated: () => void;
  };
  "/signin": undefined;
  "/signin/activate-phone": undefined;
  "/signin/forgot-credentials": undefined;
  "/signup": undefined;
  "/signup/user-info": undefined;
  "/signup/challenge-terms": { challengeSchema: Schema };
  "/signup/account-created": { mobileId: string; apiKey: string; setupStep: string };
  "/signup/survey": { mobileId: string; apiKey: string };
  "/signup/promo-code": { mobileId: string; apiKey: string };
  "/reset-password": undefined;
  "/transfer-account/user-info": undefined;
  "/transfer-account/challenge-terms": { challengeSchema: Schema };

  "/app": undefined;
  "/app/home": undefined;
  "/app/alerts": undefined;
  "/app/alerts/users": { schema: Schema };
  /**
   * `index` is the contact's position in the list, the length of the list for a new contact, or -1 for push
   * notifications.
   */
  "/app/alerts/users/edit": { index: number; schema: Schema };
  "/app/automations": undefined;
  "/app/automations/details": { automation: Automation };
  "/app/automations/edit": { editSchema: ScratchPad; automation?: Automation };
  "/app/buildings": undefined;
  "/app/buildings/details": { building: Location };
  "/app/buildings/edit": { editSchema: Schema };
  "/app/devices/access-restriction": { device: Device };
  "/app/devices/add": undefined;
  "/app/devices/add/enroll-device": { enrollableSchema: Schema };
  "/app/devices/add/enrolling-device": { enrollable: Enrollable };
  "/app/devices/advanced": { device: Device };
  "/app/devices/details": { device: Device };
  "/app/devices/occupancy-setpoints": { device: Device };
  "/app/devices/pin-access": { device: Device };
  "/app/devices/runtime-history": { device: Device };
  "/app/devices/schedule": { device: DeviceWith<typeof Schedule>; schedule: ScheduleModel };
  "/app/devices/settings": { device: Device };
  "/app/devices/temporary-code-edit": { device: DeviceWith<typeof AccessCode> };
  "/app/devices/thermostat-alerts": { device: Device };
  "/app/devices/thermostat-alerts/binaryinputalert": { device: Device; giValue: GenericInputSensor };
  "/app/devices/thermostat-alerts/fault": { device: Device };
  "/app/devices/thermostat-alerts/highlowfault": { device: Device };
  "/app/devices/thermostat-alerts/humidityfault": { device: Device };
  "/app/devices/thermostat-alerts/othertemperature": { device: Device; giValue: GenericInputSensor };
  "/app/devices/user-codes": { device: DeviceWith<typeof AccessCode> };
  "/app/devices/user-codes/edit": { device: DeviceWith<typeof AccessCode>; schema: UserCodeSchema };
  "/app/devices/user-codes/progress": { device: DeviceWith<typeof AccessCode>; schema: UserCodeSchema };
  "/app/events": { filterHref: string } | undefined;
  "/app/groups/add": undefined;
  "/app/groups/edit": { editSchema: Schema };
  "/app/multi-video-feed": { group: Device };
  "/app/open-source-license-info": undefined;
  "/app/phones": undefined;
  "/app/phones/details": { phone: Phone };
  "/app/phones/edit": { editSchema: Schema };
  "/app/settings": undefined;
  "/app/settings/home-settings": undefined;
  "/app/support": undefined;
  "/app/video-feed": { model: DeviceWith<typeof Camera> | RecordedVideo };
  "/app/videos": { filterHref: string } | undefined;
  /**
   * `onCommitted` is called after the video was changed, `onDeleted` after it was deleted. A spinner is shown until
   * their promise has settled.
   */
  "/app/videos/edit": {
    editSchema: Schema;
    onCommitted: () => Promise<unknown>;
    onDeleted: () => Promise<unknown>;
  };

  /** Each of these four patterns matches the path of a wizard and the paths of its steps. */
  [kv508Enrollment: `/app/kv508/enrollment-wizard${string}`]: KV508EnrollmentArguments;
  [kv508Wifi: `/app/kv508/wifi-configuration-wizard${string}`]: KV508WifiConfigurationArguments;
  [zephlinEnrollment: `/app/zephlin/enrollment-wizard${string}`]: ZephlinEnrollmentArguments;
  [zephlinWifi: `/app/zephlin/wifi-configuration-wizard${string}`]: WifiConfigurationArguments;
}

export type RoutePath = keyof RouteToLocationStateMappings;

export type LocationStateForRoute<Path extends RoutePath> = RouteToLocationStateMappings[Path];

/** The parameters that `push` and `replace` take after the path: none, an optional object or a required one. */
export type LocationStateArguments<Path extends RoutePath> = [LocationStateForRoute<Path>] extends [undefined]
  ? []
  : undefined extends LocationStateForRoute<Path>
    ? [state?: LocationStateForRoute<Path>]
    : [state: LocationStateForRoute<Path>];
