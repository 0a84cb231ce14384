import { renderInDestroyableRoot } from "orvela_mobile/components/Dialogs/renderInDestroyableRoot";
import { readUntilBack } from "orvela_mobile/components/Routing/readUntilBack";
import { SchemaForm } from "orvela_mobile/components/SchemaForm";
import { ScrollableArea } from "orvela_mobile/components/Scrollable/ScrollableArea";
import type { SubmittableForm } from "orvela_mobile/components/SubmittableForm";
import { useRunOnce } from "orvela_mobile/flux_like/useRunOnce";
import type { Schema } from "orvela_mobile/models/schema";
import { Button } from "ov-components/Button";
import { Dialog } from "ov-components/Dialog";
import { OptionsOverlay as texts } from "ov-components/Locales/sections/orvela_mobile/dialogs/OptionsOverlay";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { bottomBarRef } from "ov-components/utils/bottomBar";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useRef, useState } from "react";
import { ChoiceList } from "./ChoiceList";
import { commitStep } from "./commitStep";

interface OptionsOverlayProps {
  /** The form of the wizard's first step. */
  schema: Schema;
  /**
   * Called when the server has applied the values of the final step. The sheet stays open until the returned promise
   * has resolved.
   */
  onFinish: () => unknown;
}

/** Opens a sheet at the bottom of the screen with a wizard whose steps come from the server. */
function showOptionsOverlay(options: OptionsOverlayProps) {
  renderInDestroyableRoot((destroy) => <OptionsOverlay {...options} closeDialog={destroy} />);
}

/**
 * Loads the first step of a wizard from the server. Then opens the wizard in a sheet at the bottom of the screen,
 * unless the user has left the page or pressed the phone's Back button meanwhile.
 */
export async function showOptionsOnceRead(
  read: () => Promise<Schema | undefined>,
  onFinish: OptionsOverlayProps["onFinish"],
) {
  const schema = await readUntilBack(read);
  if (schema) showOptionsOverlay({ schema, onFinish });
}

function OptionsOverlay({
  schema,
  onFinish,
  closeDialog,
}: OptionsOverlayProps & { closeDialog: () => void }) {
  const { back, cancel, next, finish } = useTexts(texts);
  /** The steps that the user has opened so far, the current step first. */
  const [steps, setSteps] = useState([schema]);
  const [step, ...earlierSteps] = steps;
  const form = useRef<SubmittableForm>(null);
  /** The final step, once the server has applied its values. If `onFinish` then fails, the values aren't sent again. */
  const done = useRef<{ step: Schema; changeCount: number }>(undefined);
  const runOnce = useRunOnce();

  const stepBack = () => (earlierSteps.length > 0 ? setSteps(earlierSteps) : closeDialog());
  const isFilledIn = () => form.current?.prepareSubmit() ?? true;

  const goOn = (from: Schema) =>
    runOnce(async () => {
      const { nextSchema } = await from.getNextStep();
      setSteps([nextSchema, ...steps]);
    });

  const commit = () =>
    runOnce(async () => {
      const isDone = done.current?.step === step && done.current.changeCount === step.countChanges();
      if (!isDone && !(await commitStep(step, form))) return;
      done.current = { step, changeCount: step.countChanges() };
      await onFinish();
      closeDialog();
    });

  return (
    <Dialog open docked onTapBackground={closeDialog} onRequestClose={stepBack}>
      <div data-component-section="BottomSheet" style={styles.sheet}>
        <div data-component-section="Header" style={styles.header}>
          {step.get("title") as string}
        </div>
        <ScrollableArea data-component-section="Content" ignoreShadowSafeArea style={styles.content}>
          <div style={Theme.Styles.column}>
            <StepContent key={step.cid} step={step} form={form} onChoose={goOn} />
          </div>
        </ScrollableArea>
        <div ref={bottomBarRef} data-component-section="Buttons" style={styles.buttons}>
          <Button
            theme={earlierSteps.length > 0 ? undefined : "ghost"}
            style={styles.button}
            onTap={stepBack}
          >
            {earlierSteps.length > 0 ? back : cancel}
          </Button>
          {step.hasNextStep() && !step.hasChildSchemas() && (
            <Button style={styles.button} onTap={() => isFilledIn() && goOn(step)}>
              {next}
            </Button>
          )}
          {step.canCommit() && (
            <Button theme="important" style={styles.button} onTap={() => isFilledIn() && commit()}>
              {finish}
            </Button>
          )}
        </div>
      </div>
    </Dialog>
  );
}

interface StepContentProps {
  step: Schema;
  form: React.Ref<SubmittableForm>;
  onChoose: (choice: Schema) => void;
}

function StepContent({ step, form, onChoose }: StepContentProps) {
  const description = step.get("description");
  if (step.canCommit() && description != null) return String(description);
  if (step.hasSchemaFields()) return <SchemaForm ref={form} schema={step} />;
  return <ChoiceList choices={[...step.getChildSchemas()]} onChoose={onChoose} />;
}

const { SAFE_AREA_LEFT, SAFE_AREA_RIGHT, SAFE_AREA_BOTTOM, APP_BAR_BUTTON, CONTENT } = Theme.Padding;
const besideSafeArea = {
  paddingLeft: `calc(${CONTENT}px + ${SAFE_AREA_LEFT})`,
  paddingRight: `calc(${CONTENT}px + ${SAFE_AREA_RIGHT})`,
};

const styles = prefixStyles({
  sheet: { display: "flex", flexDirection: "column", maxHeight: "90vh" },
  header: {
    ...besideSafeArea,
    flex: "none",
    paddingTop: "0.75em",
    paddingBottom: "0.5em",
    textAlign: "center",
    fontWeight: Theme.Font.WEIGHT_BOLD,
  },
  content: besideSafeArea,
  buttons: {
    ...besideSafeArea,
    flex: "none",
    display: "flex",
    alignItems: "center",
    justifyContent: "center",
    height: "3em",
    paddingBottom: SAFE_AREA_BOTTOM,
    boxSizing: "content-box",
  },
  button: { margin: `0 ${APP_BAR_BUTTON}px` },
});
