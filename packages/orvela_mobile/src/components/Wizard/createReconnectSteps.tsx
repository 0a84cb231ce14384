import type { ChosenNetwork } from "orvela_mobile/flux_like/store/initial_state";
import type { WifiConfigurationArguments } from "orvela_mobile/history/wizardArguments";
import type { Text } from "ov-components/Locales/Text";
import type { WizardStep } from "./defineWizard";
import { NetworkName } from "./NetworkName";
import { SpinnerReconnects } from "./SpinnerReconnects";
import { TextStep } from "./TextStep";
import { WizardErrorStep } from "./WizardErrorStep";
import { WizardMilestones } from "./WizardMilestones";
import type { WizardMoves } from "./wizardMoves";

interface Findings {
  chosenNetwork: ChosenNetwork | null;
  /** The key that the device displays and the user enters. Only some devices have one. */
  userKey?: string | null;
}

interface Wizard extends WizardMoves<string, Findings> {
  record: Findings;
  given: WifiConfigurationArguments;
}

interface WizardSpecifics<Reconnecting, Failed, Reconnected> {
  steps: { reconnecting: Reconnecting; failed: Failed; reconnected: Reconnected };
  texts: Record<"reconnecting" | "didNotReconnect" | "hasReconnected" | "finish", Text>;
  milestones: Record<string, Text>;
  /** The value of the progress bar at the last step. */
  progress: number;
  /** How the last step is opened: "finish" removes the earlier steps from the history. */
  move: "push" | "finish";
  /** Sends the name and password of the Wi-Fi network to the device. */
  send: (network: ChosenNetwork, userKey: string) => Promise<void>;
}

/** Creates the last steps of a wizard that changes the Wi-Fi network of a device. */
export const createReconnectSteps = <
  Reconnecting extends string,
  Failed extends string,
  Reconnected extends string,
>({
  steps,
  texts,
  milestones,
  progress,
  move,
  send,
}: WizardSpecifics<Reconnecting, Failed, Reconnected>) => {
  const reconnectSteps: Record<string, WizardStep<never, Wizard>> = {
    [steps.reconnecting]: {
      render: ({ record, given, ...moves }) => (
        <SpinnerReconnects
          message={texts.reconnecting}
          send={() => send(record.chosenNetwork ?? { ssid: "" }, record.userKey ?? "")}
          fetchDeviceLastUpdateTime={given.fetchDeviceLastUpdateTime}
          showNextStep={() => moves[move](steps.reconnected)}
          showError={() => moves.push(steps.failed)}
        />
      ),
    },
    [steps.failed]: {
      buttons: ({ startOver }) => ({ startOver: () => startOver() }),
      render: () => <WizardErrorStep texts={[texts.didNotReconnect]} />,
    },
    [steps.reconnected]: {
      progress,
      hasNoWayBack: true,
      buttons: ({ given }) => ({ finish: given.onWizardFinish }),
      render: ({ record }) => (
        <TextStep
          texts={[texts.hasReconnected]}
          values={{ ssid: <NetworkName>{record.chosenNetwork?.ssid}</NetworkName> }}
          hints={[texts.finish]}
        >
          <WizardMilestones milestones={milestones} completeCount={Object.keys(milestones).length} />
        </TextStep>
      ),
    },
  };
  return reconnectSteps as Record<Reconnecting | Failed | Reconnected, WizardStep<never, Wizard>>;
};
