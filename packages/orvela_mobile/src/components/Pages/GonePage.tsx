import { PageFrame } from "orvela_mobile/components/PageFrame";
import { GonePage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/GonePage";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";

interface GonePageProps {
  kind: keyof typeof texts;
  name?: string;
}

/** Replaces the page of a resource that another user has deleted. */
export function GonePage({ kind, name = "" }: GonePageProps) {
  const words = useTexts(texts);
  return (
    <PageFrame name="GonePage" title={name} buttons={null}>
      <p role="status" style={{ maxWidth: "25em", margin: "0 auto", padding: Theme.Padding.CONTENT }}>
        {words[kind]}
      </p>
    </PageFrame>
  );
}
