import { buildSettings } from "orvela_mobile/build_settings";
import { showLoginConfirmationDialog } from "orvela_mobile/components/Dialogs/LoginConfirmationDialog";
import { ColumnPageFrame } from "orvela_mobile/components/PageFrame/ColumnPageFrame";
import { useChanges, useListChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { history } from "orvela_mobile/history";
import { safelyOpen } from "orvela_mobile/safelyOpen";
import { fullVersion } from "orvela_mobile/version";
import {
  IconEnvelope,
  IconInfo,
  IconPhone,
  IconQuestionCommercial,
  IconTransferAccount,
} from "ov-components/Icons";
import { ItemList } from "ov-components/ItemList";
import { addColon } from "ov-components/Locales/addColon";
import { SupportPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/SupportPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { RichLabel } from "ov-components/RichLabel";
import { UserAgent } from "ov-components/UserAgent";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface SupportRow {
  id: string;
  icon: ReactNode;
  label: string;
  /** The external URL that a tap on the row opens. */
  href?: string;
  onTap?: () => void;
}

/** The page with contact data of the support and technical data for support requests. */
export function SupportPage() {
  const words = useTexts(texts);
  const account = useAccount();
  const isNetworkConnected = useStore("isNetworkConnected");
  const login = account?.get("login");
  const operations = account?.get("operations");
  const transferHref = operations?.findWhere({ title: "transfer account" })?.get("href");

  const { telephone, email, helpUrl, termsUrl } = buildSettings.support;
  const rows: SupportRow[] = [
    { id: "call", icon: <IconPhone />, label: words.call, href: telephone && `tel:${telephone}` },
    { id: "email", icon: <IconEnvelope />, label: words.email, href: email && `mailto:${email}` },
    { id: "help", icon: <IconQuestionCommercial />, label: words.help, href: helpUrl },
    { id: "terms", icon: <IconInfo />, label: words.terms, href: termsUrl },
    {
      id: "licenses",
      icon: <IconInfo />,
      label: words.openSourceLicenses,
      onTap: () => history.push("/app/open-source-license-info"),
    },
    {
      id: "transfer",
      icon: <IconTransferAccount />,
      label: words.transferAccount,
      onTap:
        transferHref && isNetworkConnected !== false
          ? () => showLoginConfirmationDialog({ targetUrl: transferHref, message: words.transferPrompt })
          : undefined,
    },
  ];

  const facts = [
    login && `${addColon(words.account)} ${login}`,
    `${addColon(words.version)} ${fullVersion}`,
    UserAgent.webViewDescription(),
  ].filter(Boolean);

  return (
    <ColumnPageFrame
      name="SupportPage"
      title={words.title}
      fullyLoaded={Boolean(login && operations?.length)}
    >
      <ItemList
        id="support"
        showDividers
        items={rows
          .filter(({ href, onTap }) => href || onTap)
          .map(({ id, icon, label, href, onTap }) => ({
            id,
            label: <RichLabel icon={icon} label={label} />,
            onTap: href ? () => safelyOpen(href) : onTap,
            // External links must be opened synchronously, or the web view would block them as pop-ups.
            needsTrustedTap: href !== undefined,
          }))}
      />
      <div style={styles.facts}>
        {facts.map((fact) => (
          <div key={fact}>{fact}</div>
        ))}
      </div>
    </ColumnPageFrame>
  );
}

function useAccount() {
  const session = useStore("session");
  useChanges(session, "change:account");
  const account = session?.get("account");
  useChanges(account, "change");
  useListChanges(account?.get("operations"));
  return account;
}

const styles = prefixStyles({
  facts: { margin: "1.5em 0", fontSize: "0.75em", overflowWrap: "break-word", lineHeight: 1.6 },
});
