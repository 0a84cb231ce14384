import type { StepOutcome } from "orvela_mobile/components/ServerStep/ServerStepForm";
import { ServerStepLoader } from "orvela_mobile/components/ServerStep/ServerStepLoader";
import type { Schema } from "orvela_mobile/models/schema";
import { SignUpSchemaPage } from "./SignUpSchemaPage";

export interface AccountInfoPageProps {
  onNext: (outcome: StepOutcome) => void;
}

interface AccountInfoStepProps extends AccountInfoPageProps {
  load: () => Promise<Schema>;
  loadingMessage: string;
  submitButtonText: string;
  isTransferAccount?: boolean;
}

/** The first step of a sign-up or of the transfer of an account: the user's data. */
export function AccountInfoStep({ load, loadingMessage, ...page }: AccountInfoStepProps) {
  return (
    <ServerStepLoader load={load} loadingMessage={loadingMessage}>
      {(schema) => (
        <SignUpSchemaPage
          {...page}
          schema={schema}
          initialChanges={{ is_commercial: true }}
          isUsable={({ nextSchema }) => nextSchema.hasNextStep()}
        />
      )}
    </ServerStepLoader>
  );
}
