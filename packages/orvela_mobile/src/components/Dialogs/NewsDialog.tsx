import { News } from "orvela_mobile/components/News";
import type { NewsCollection } from "orvela_mobile/models/news_collection";
import { Dialog } from "ov-components/Dialog";
import { renderInDestroyableRoot } from "./renderInDestroyableRoot";

interface NewsDialogProps {
  collection: NewsCollection;
  onCloseDialog: () => void;
}

export function NewsDialog({ collection, onCloseDialog }: NewsDialogProps) {
  return (
    <Dialog open onTapBackground={onCloseDialog} onRequestClose={onCloseDialog}>
      <News collection={collection} />
    </Dialog>
  );
}

export function showNewsDialog({ collection, onCloseDialog }: NewsDialogProps) {
  renderInDestroyableRoot((destroy) => {
    const close = () => {
      onCloseDialog();
      destroy();
    };
    return <NewsDialog collection={collection} onCloseDialog={close} />;
  });
}
