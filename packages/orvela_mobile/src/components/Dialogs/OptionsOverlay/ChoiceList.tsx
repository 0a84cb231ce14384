import { ErrorReporter } from "orvela_mobile/error_reporter";
import type { ServerIcon } from "orvela_mobile/models/device";
import type { Schema } from "orvela_mobile/models/schema";
import { parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import { Item } from "ov-components/ItemList";
import { RichLabel } from "ov-components/RichLabel";
import { useEffect } from "react";

interface ChoiceListProps {
  choices: Schema[];
  onChoose: (choice: Schema) => void;
}

/** Lists the options that the user can choose in a step of a wizard. The wizard's steps come from the server. */
export function ChoiceList({ choices, onChoose }: ChoiceListProps) {
  const distinct = choices.filter(
    (choice, index) => index === 0 || choice.get("nextHref") !== choices[index - 1].get("nextHref"),
  );
  const hasRepeats = distinct.length < choices.length;
  useEffect(() => {
    if (!hasRepeats) return;
    ErrorReporter.captureMessage("Received child schemas pointing to the same hrefs", {
      level: "warning",
      extra: { schemas: choices.map((choice) => choice.toJSON()) },
    });
  }, [hasRepeats, choices]);

  return distinct.map((choice) => {
    const [icon] = parseIconsFromServer(choice.get("icon") as ServerIcon | undefined);
    return (
      <Item
        key={choice.cid}
        id={choice.cid}
        label={<RichLabel icon={icon?.element} label={choice.get("label") as string} />}
        onTap={() => onChoose(choice)}
      />
    );
  });
}
