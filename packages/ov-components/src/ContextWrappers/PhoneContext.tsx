import { useChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import type { Phone } from "orvela_mobile/models/phone";
import { createContext, type ReactNode, useMemo, useState } from "react";

export interface PhoneContextValue {
  /** The account's record of the phone that runs the app. */
  phone: Phone | null;
  /** Replaces `phone` by another record, until a new session starts. */
  setPhone: (phone: Phone | null) => void;
}

export const PhoneContext = createContext<PhoneContextValue>({ phone: null, setPhone: () => {} });

export function ConnectedPhoneContextWrapper({ children }: { children: ReactNode }) {
  const session = useStore("session");
  const phones = session?.get("phones");
  useChanges(phones, "add", "remove", "reset");
  const [choice, setChoice] = useState<{ session: typeof session; phone: Phone | null }>();

  const mobileId = String(LocalSettings.getMobileId());
  const ownPhone = phones?.find((phone) => String(phone.get("phone_id")) === mobileId) ?? null;
  const phone = choice && choice.session === session ? choice.phone : ownPhone;
  const value = useMemo(
    () => ({ phone, setPhone: (newPhone: Phone | null) => setChoice({ session, phone: newPhone }) }),
    [phone, session],
  );

  return <PhoneContext value={value}>{children}</PhoneContext>;
}
