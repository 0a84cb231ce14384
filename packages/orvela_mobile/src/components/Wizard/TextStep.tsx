import { IconThinChevronLeft } from "ov-components/Icons";
import type { Text } from "ov-components/Locales/Text";
import { useText } from "ov-components/Locales/useTexts";
import { createElement, Fragment, type ReactNode } from "react";
import { WizardStepWrapper } from "./WizardStepWrapper";

/** What stands in the place of placeholders: `ssid` goes to "#{SSID}#". */
export type TextValues = Record<string, ReactNode>;

interface TextStepProps {
  texts: readonly Text[];
  values?: TextValues;
  /** A clip or the milestones. */
  children?: ReactNode;
  /** Below that. */
  hints?: readonly Text[];
}

/** A step that tells what to do or what has been done. A button leads on. */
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

/** Where a text speaks of the bar's back button, the arrow of that button stands. */
export function FilledText({ text, values }: { text: Text; values?: TextValues }) {
  const known: TextValues = { back: <IconThinChevronLeft />, ...values };
  const parts = useText(text).split(/#\{(.*?)\}#/);
  return createElement(
    Fragment,
    null,
    ...parts.map((part, index) => (index % 2 === 0 ? part : known[part.toLowerCase()])),
  );
}
