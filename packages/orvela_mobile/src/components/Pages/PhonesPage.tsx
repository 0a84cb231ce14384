import { PageFrame } from "orvela_mobile/components/PageFrame";
import { TileList } from "orvela_mobile/components/TileList";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useDebouncedChanges } from "orvela_mobile/flux_like/hooks";
import type { PhoneCollection } from "orvela_mobile/models/phone_collection";
import { PhonesPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/PhonesPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { useUnmountSignal } from "ov-components/utils/useUnmountSignal";
import { useEffect, useState } from "react";

const MEMBERSHIP = ["add", "remove", "reset"];

interface PhonesPageProps {
  collection: PhoneCollection;
  onNew: () => void;
}

/** The page with the users of the account. */
export function PhonesPage({ collection, onNew }: PhonesPageProps) {
  const { title, newUserButton } = useTexts(texts);
  const [isLoaded, setIsLoaded] = useState(false);
  const unmountSignal = useUnmountSignal();
  useDebouncedChanges(collection, MEMBERSHIP, 0);
  const { length } = collection;

  useEffect(() => {
    const load = () => collection.fetch().catch(() => {});
    const finish = () => setIsLoaded(true);
    if (length > 0) load().then(finish);
    else Dispatch("RUN_PROMISE_WITH_SPINNER", () => load().then(finish), undefined, unmountSignal);
  }, [collection, length, unmountSignal]);

  return (
    <PageFrame
      name="PhonesPage"
      title={title}
      buttons={{ customActionTitle: newUserButton, onCustomAction: onNew }}
      trackingKey="PhonesPage"
      fullyLoaded={isLoaded}
    >
      <TileList collection={collection} />
    </PageFrame>
  );
}
