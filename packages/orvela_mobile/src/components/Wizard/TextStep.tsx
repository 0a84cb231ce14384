import { IconThinChevronLeft } from "ov-components/Icons";
import type { Text } from "ov-components/Locales/Text";
import { useText } from "ov-components/Locales/useTexts";
import { createElement, Fragment, type ReactNode } from "react";
import { WizardStepWrapper } from "./WizardStepWrapper";

/** The values for the placeholders in texts: the value of the key `ssid` replaces "#{SSID}#". */
export type TextValues = Record<string, ReactNode>;

interface TextStepProps {
  texts: readonly Text[];
  values?: TextValues;
  /** Further content, such as a video. */
  children?: ReactNode;
  /** Further texts below the children. */
  hints?: readonly Text[];
}

/** A step that consists of texts. */
export function TextStep({ texts, values, children, hints = [] }: TextStepProps) {
  return (
    <WizardStepWrapper addButtonPadding>
      <Paragraphs texts={texts} values={values} />
      {children}
      <Paragraphs texts={hints} values={values} />
    </WizardStepWrapper>
  );
}

export function Paragraphs({ texts, values }: Pick<TextStepProps, "texts" | "values">) {
  return texts.map((text) => (
    <p key={text.en_us}>
      <FilledText text={text} values={values} />
    </p>
  ));
}

/** Fills the placeholders of a text. "#{BACK}#" becomes the icon of the back button. */
export function FilledText({ text, values }: { text: Text; values?: TextValues }) {
  const known: TextValues = { back: <IconThinChevronLeft />, ...values };
  const parts = useText(text).split(/#\{(.*?)\}#/);
  return createElement(
    Fragment,
    null,
    ...parts.map((part, index) => (index % 2 === 0 ? part : known[part.toLowerCase()])),
  );
}
