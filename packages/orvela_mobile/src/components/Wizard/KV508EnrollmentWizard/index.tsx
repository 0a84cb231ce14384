import {
  disableAdHocAndConnectToOrvelaUsingSSIDAndPassword,
  getVisibleWifiNetworks,
  is508ConfigurationPossible,
  setConnectionPinForOrvela,
} from "orvela_mobile/api/kv508";
import { createEnrollmentSteps } from "orvela_mobile/components/Wizard/createEnrollmentSteps";
import { defineWizard } from "orvela_mobile/components/Wizard/defineWizard";
import { StepChooseWifiNetwork } from "orvela_mobile/components/Wizard/FaceplateShared/StepChooseWifiNetwork";
import { StepWriteInNetwork } from "orvela_mobile/components/Wizard/FaceplateShared/StepWriteInNetwork";
import { InstructionalVideo } from "orvela_mobile/components/Wizard/InstructionalVideo";
import { connectionErrors } from "orvela_mobile/components/Wizard/KV508Shared/connectionErrors";
import { SpinnerVerifyUserKey } from "orvela_mobile/components/Wizard/KV508Shared/SpinnerVerifyUserKey";
import { StepConnectTo508AdHoc } from "orvela_mobile/components/Wizard/KV508Shared/StepConnectTo508AdHoc";
import { StepEnterUserKey } from "orvela_mobile/components/Wizard/KV508Shared/StepEnterUserKey";
import { StepLookForUserKey } from "orvela_mobile/components/Wizard/KV508Shared/StepLookForUserKey";
import { showAtThermostat } from "orvela_mobile/components/Wizard/KV508Shared/showAtThermostat";
import { SpinnerEnrolls } from "orvela_mobile/components/Wizard/SpinnerEnrolls";
import { SpinnerStep } from "orvela_mobile/components/Wizard/SpinnerStep";
import { TextStep } from "orvela_mobile/components/Wizard/TextStep";
import { WizardMilestones } from "orvela_mobile/components/Wizard/WizardMilestones";
import { WizardTimer } from "orvela_mobile/components/Wizard/WizardTimer";
import { Enrollment } from "ov-components/Locales/sections/orvela_mobile/Wizard/Enrollment";
import {
  KV508EnrollmentWizardTitle,
  KV508EnrollmentWizard as texts,
} from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508EnrollmentWizard";
import { KV508Shared } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508Shared";
import { StepConfigure508ChildSchema } from "./StepConfigure508ChildSchema";

const Milestones = ({ completeCount }: { completeCount: number }) => (
  <WizardMilestones milestones={texts.milestones} completeCount={completeCount} />
);

/** Enrols a KV508 thermostat through the access point that it opens in its join mode. */
export const KV508EnrollmentWizard = defineWizard({
  name: "KV508EnrollmentWizard",
  base: "/app/kv508/enrollment-wizard",
  record: "kv508Enrollment",
  titles: KV508EnrollmentWizardTitle,
  progressMaximum: 10,
  firstStep: "00_prepare_enrollment/StepEnrollmentOverview",
  renderBarItem: ({ record, startOver }) =>
    record.wizardExpiresAt && (
      <WizardTimer
        wizardExpiresAt={record.wizardExpiresAt}
        onRestart={() => startOver("05_recovery/StepReturnTo508HomeScreen")}
      />
    ),
  steps: {
    ...connectionErrors,
    "": {
      skipTo: () =>
        is508ConfigurationPossible()
          ? "00_prepare_enrollment/StepEnrollmentOverview"
          : "errors/ErrorClientUnableToConnectToThermostat",
    },
    ...createEnrollmentSteps({
      texts,
      milestones: texts.milestones,
      nextStep: "01_putting_thermostat_in_join_mode/StepPressMenuButtonOn508",
      recoveryStep: "05_recovery/StepReturnTo508HomeScreen",
    }),
    "01_putting_thermostat_in_join_mode/StepPressMenuButtonOn508": {
      progress: 1,
      continueTo: "01_putting_thermostat_in_join_mode/StepSelectWifiFrom508Menu",
      render: showAtThermostat("openMenu", KV508Shared.pressMenuButton),
    },
    "01_putting_thermostat_in_join_mode/StepSelectWifiFrom508Menu": {
      progress: 2,
      continueTo: "01_putting_thermostat_in_join_mode/StepSelectNetworkFrom508Menu",
      render: showAtThermostat("selectWifi", KV508Shared.selectWifi),
    },
    "01_putting_thermostat_in_join_mode/StepSelectNetworkFrom508Menu": {
      progress: 3,
      continueTo: "01_putting_thermostat_in_join_mode/StepStartAdHocModeOn508",
      render: showAtThermostat("selectNetworkToJoin", KV508Shared.selectNetwork),
    },
    "01_putting_thermostat_in_join_mode/StepStartAdHocModeOn508": {
      progress: 4,
      continueTo: "01_putting_thermostat_in_join_mode/StepWaitFor508AdHocModeToStart",
      render: showAtThermostat("joinNetwork", KV508Shared.startAdHocMode),
    },
    "01_putting_thermostat_in_join_mode/StepWaitFor508AdHocModeToStart": {
      progress: 5,
      continueTo: "01_putting_thermostat_in_join_mode/StepSuccessfullyStartedAdHocModeOn508",
      render: showAtThermostat("waitForJoinModeToStart", KV508Shared.waitForAdHocModeTemplate),
    },
    "01_putting_thermostat_in_join_mode/StepSuccessfullyStartedAdHocModeOn508": {
      progress: 6,
      continueTo: "02_connect_device_to_thermostat/StepConnectTo508AdHoc",
      render: () => (
        <TextStep texts={[KV508Shared.isInJoinMode]} hints={[texts.connectNext]}>
          <Milestones completeCount={1} />
        </TextStep>
      ),
    },

    "02_connect_device_to_thermostat/StepConnectTo508AdHoc": {
      progress: 7,
      continueTo: "02_connect_device_to_thermostat/Spinner508ScansForWifiNetworks",
      render: () => <StepConnectTo508AdHoc />,
    },
    "02_connect_device_to_thermostat/Spinner508ScansForWifiNetworks": {
      render: ({ replace }) => (
        <SpinnerStep
          message={KV508Shared.scanning}
          run={getVisibleWifiNetworks}
          onSuccess={(networks) =>
            replace("02_connect_device_to_thermostat/StepLookForUserKey", { networks })
          }
          onFailure={() => replace("errors/ErrorCouldNotConnectTo508AdHoc")}
        />
      ),
    },
    "02_connect_device_to_thermostat/StepLookForUserKey": {
      continueTo: "02_connect_device_to_thermostat/StepEnterUserKey",
      render: ({ given }) => <StepLookForUserKey clip={given.wizardVideos.findUserKeyOnScreen} />,
    },
    "02_connect_device_to_thermostat/StepEnterUserKey": {
      render: ({ push }) => (
        <StepEnterUserKey
          onKeyEntered={(userKey) =>
            push("02_connect_device_to_thermostat/SpinnerVerifyUserKey", { userKey })
          }
        />
      ),
    },
    "02_connect_device_to_thermostat/SpinnerVerifyUserKey": {
      render: ({ record, replace }) => (
        <SpinnerVerifyUserKey
          userKey={record.userKey}
          showNextStep={() => replace("02_connect_device_to_thermostat/SpinnerSendConnectionPinTo508")}
          showKeyError={() => replace("errors/ErrorInvalidUserKey")}
          showConnectionError={() => replace("errors/ErrorCouldNotConnectTo508AdHoc")}
        />
      ),
    },
    "02_connect_device_to_thermostat/SpinnerSendConnectionPinTo508": {
      render: ({ record, replace }) => (
        <SpinnerStep
          message={texts.authenticating}
          run={() => setConnectionPinForOrvela(record.pin ?? "", record.userKey ?? "")}
          onSuccess={() => replace("02_connect_device_to_thermostat/StepSuccessfullyConnectedTo508AdHoc")}
          onFailure={() => replace("errors/ErrorCouldNotConnectTo508AdHoc")}
        />
      ),
    },
    "02_connect_device_to_thermostat/StepSuccessfullyConnectedTo508AdHoc": {
      progress: 8,
      continueTo: "03_choose_wifi_network_for_thermostat/StepChooseWifiNetworkFor508ToConnectTo",
      render: () => (
        <TextStep texts={[KV508Shared.isConnected]} hints={[KV508Shared.networkNext]}>
          <Milestones completeCount={2} />
        </TextStep>
      ),
    },

    "03_choose_wifi_network_for_thermostat/StepChooseWifiNetworkFor508ToConnectTo": {
      progress: 9,
      render: ({ record, push }) => (
        <StepChooseWifiNetwork
          message={KV508Shared.chooseNetwork}
          networks={record.networks}
          showNextStep={(chosenNetwork) =>
            push("04_thermostat_connects_to_orvela/Spinner508ConnectsToWifiNetworkAndOrvela", {
              chosenNetwork,
            })
          }
          enterManually={() =>
            push("03_choose_wifi_network_for_thermostat/StepWriteInNetworkFor508ToConnectTo")
          }
        />
      ),
    },
    "03_choose_wifi_network_for_thermostat/StepWriteInNetworkFor508ToConnectTo": {
      progress: 9,
      render: ({ push }) => (
        <StepWriteInNetwork
          message={KV508Shared.writeInNetwork}
          showNextStep={(chosenNetwork) =>
            push("04_thermostat_connects_to_orvela/Spinner508ConnectsToWifiNetworkAndOrvela", {
              chosenNetwork,
            })
          }
        />
      ),
    },

    "04_thermostat_connects_to_orvela/Spinner508ConnectsToWifiNetworkAndOrvela": {
      render: ({ record, finish, startOver }) => (
        <SpinnerEnrolls
          message={texts.enrolling}
          send={() =>
            disableAdHocAndConnectToOrvelaUsingSSIDAndPassword(
              record.chosenNetwork ?? { ssid: "" },
              record.userKey ?? "",
            )
          }
          statusUrl={record.statusUrl}
          cancelLink={record.cancelLink}
          showNextStep={() =>
            finish(
              record.childSchemaLink
                ? "04_thermostat_connects_to_orvela/StepConfigure508ChildSchema"
                : "04_thermostat_connects_to_orvela/Step508SuccessfullyConnected",
              { wizardExpiresAt: null },
            )
          }
          showError={(failure) => startOver("errors/ErrorServerSaidThatEnrollmentFailed", failure)}
        />
      ),
    },
    "04_thermostat_connects_to_orvela/StepConfigure508ChildSchema": {
      hasNoWayBack: true,
      render: ({ record, replace }) =>
        record.childSchemaLink && (
          <StepConfigure508ChildSchema
            childSchemaLink={record.childSchemaLink}
            showNextStep={() => replace("04_thermostat_connects_to_orvela/Step508SuccessfullyConnected")}
          />
        ),
    },
    "04_thermostat_connects_to_orvela/Step508SuccessfullyConnected": {
      progress: 10,
      hasNoWayBack: true,
      buttons: ({ given }) => ({ finish: given.onWizardFinish }),
      render: () => (
        <TextStep texts={[texts.isEnrolled]} hints={[Enrollment.finish]}>
          <Milestones completeCount={3} />
        </TextStep>
      ),
    },

    "05_recovery/StepReturnTo508HomeScreen": {
      buttons: ({ startOver }) => ({ startOver: () => startOver() }),
      render: ({ given }) => (
        <TextStep texts={[texts.returnToHomeScreen]} hints={[texts.thenStartOver]}>
          <InstructionalVideo src={given.wizardVideos.returnToHomeScreen} />
        </TextStep>
      ),
    },
  },
});
