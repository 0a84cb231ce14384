import { ColumnPageFrame } from "orvela_mobile/components/PageFrame/ColumnPageFrame";
import {
  type OpenSourceLicense,
  openSourceLicenses,
} from "orvela_mobile/models/fixtures/open_source_licenses";
import { Divider, Item } from "ov-components/ItemList";
import { OpenSourceLicensePage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/OpenSourceLicensePage";
import { useTexts } from "ov-components/Locales/useTexts";
import { RichLabel } from "ov-components/RichLabel";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useState } from "react";

export function OpenSourceLicensePage() {
  const { title } = useTexts(texts);
  return (
    <ColumnPageFrame name="OpenSourceLicensePage" title={title}>
      {openSourceLicenses.map((license) => (
        <LicensedPackage key={license.name} {...license} />
      ))}
    </ColumnPageFrame>
  );
}

function LicensedPackage({ name, version, license, text }: OpenSourceLicense) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Item
        id={name}
        label={<RichLabel label={`${name} ${version}`} description={license} />}
        aria-expanded={isOpen}
        onTap={() => setIsOpen(!isOpen)}
      />
      {isOpen && <div style={styles.text}>{text}</div>}
      <Divider />
    </>
  );
}

const styles = prefixStyles({
  text: { paddingBottom: "1em", fontSize: "0.7em", whiteSpace: "pre-line", overflowWrap: "break-word" },
});
