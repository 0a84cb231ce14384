import { WizardErrorStep } from "orvela_mobile/components/Wizard/WizardErrorStep";
import { KV508Shared as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508Shared";

/** Steps of every wizard that talks to a thermostat. */
export const connectionErrors = {
  "errors/ErrorClientUnableToConnectToThermostat": {
    render: () => <WizardErrorStep texts={[texts.unableToConnect]} />,
  },
  "errors/ErrorInvalidUserKey": {
    render: () => <WizardErrorStep texts={[texts.invalidKey, texts.enterKeyAgain]} />,
  },
  "errors/ErrorCouldNotConnectTo508AdHoc": {
    render: () => <WizardErrorStep texts={[texts.couldNotConnect, texts.tryConnectingAgain]} />,
  },
};
