import { ChoiceDialog } from "orvela_mobile/components/Dialogs/ChoiceDialog";
import type { Choice } from "orvela_mobile/models/choice";
import { useColors } from "ov-components/ColorsProvider";
import { IconDisclosureArrowRight } from "ov-components/Icons";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { Theme } from "ov-components/Theme";
import { useLeftInset } from "ov-components/useLeftInset";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useState } from "react";

interface ChoicesBannerProps {
  choices: readonly Choice[];
  /** Whether to open the dialog of the first question if no dialog is open. */
  isOpeningRequested: boolean;
  onDismiss: () => void;
}

/** A banner for each question from the server. At most one dialog is open. */
export function ChoicesBanner({ choices, isOpeningRequested, onDismiss }: ChoicesBannerProps) {
  const [openId, setOpenId] = useState<string>();
  const chosen = choices.find((choice) => choice.cid === openId);
  const open = chosen ?? (isOpeningRequested ? choices[0] : undefined);
  // Stores the open question, so that the dialog doesn't change if the server adds another one before it.
  if (open?.cid !== openId) setOpenId(open?.cid);

  return choices.map((choice) => (
    <ChoiceItem
      key={choice.cid}
      choice={choice}
      isOpen={choice === open}
      onOpen={() => setOpenId(choice.cid)}
      onDismiss={() => {
        setOpenId(undefined);
        onDismiss();
      }}
    />
  ));
}

interface ChoiceItemProps {
  choice: Choice;
  isOpen: boolean;
  onOpen: () => void;
  onDismiss: () => void;
}

function ChoiceItem({ choice, isOpen, onOpen, onDismiss }: ChoiceItemProps) {
  const { PRIMARY_TEXT, TEXT } = useColors();
  const left = useLeftInset();
  const reach = {
    marginLeft: `calc(-1 * ${left})`,
    width: `calc(100% + ${left} + ${Theme.Padding.SAFE_AREA_RIGHT})`,
  };
  return (
    <div data-component-name="ChoiceItem" style={{ ...reach, color: PRIMARY_TEXT, backgroundColor: TEXT }}>
      <NoStyleButton onTap={onOpen} style={{ display: "block", width: "100%" }}>
        <div style={styles.strip}>
          <span style={styles.text}>{choice.get("persistence_text")}</span>
          <IconDisclosureArrowRight style={{ flex: "none", fontSize: 16 }} />
        </div>
      </NoStyleButton>
      <ChoiceDialog
        open={isOpen}
        title={choice.get("title") ?? ""}
        text={choice.get("text") ?? ""}
        buttons={choice.get("buttons").map((button) => button.attributes)}
        onDismiss={onDismiss}
      />
    </div>
  );
}

const styles = prefixStyles({
  strip: {
    display: "flex",
    alignItems: "center",
    justifyContent: "space-between",
    padding: Theme.Padding.CONTENT,
  },
  text: { fontSize: 14, textAlign: "left" },
});
