import { useColors } from "ov-components/ColorsProvider";
import { Dialog } from "ov-components/Dialog";
import { ItemList } from "ov-components/ItemList";
import { PaginationDialog as texts } from "ov-components/Locales/sections/orvela_mobile/dialogs/PaginationDialog";
import { useTexts } from "ov-components/Locales/useTexts";
import { ScrollableDiv } from "ov-components/ScrollableDiv";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { renderInDestroyableRoot } from "./renderInDestroyableRoot";

export interface PageEntry {
  pageNumber: number;
}

interface PaginationOptions {
  currentPageNumber: number;
  pages: readonly PageEntry[];
  onPageSelected: (pageNumber: number) => void;
  /** Called to close the dialog, with or without a choice. */
  onRequestClose?: () => void;
}

/** A dialog in which a page of a long list is chosen. */
export function PaginationDialog({
  currentPageNumber,
  pages,
  open,
  onPageSelected,
  onRequestClose,
}: PaginationOptions & { open: boolean }) {
  const { DIVIDER } = useColors();
  const { selectPageHeader } = useTexts(texts);
  const items = pages.map(({ pageNumber }) => ({
    id: String(pageNumber),
    children: pageNumber,
    selected: pageNumber === currentPageNumber,
    selectedStyle: { backgroundColor: DIVIDER },
    childWrapperStyle: styles.pageNumber,
    onTap: () => {
      onPageSelected(pageNumber);
      onRequestClose?.();
    },
  }));
  return (
    <Dialog open={open} onTapBackground={onRequestClose} onRequestClose={onRequestClose}>
      <ScrollableDiv style={styles.content}>
        <div style={styles.header}>{selectPageHeader}</div>
        <ItemList id="page-numbers" items={items} />
      </ScrollableDiv>
    </Dialog>
  );
}

export function showPaginationDialog(options: PaginationOptions) {
  renderInDestroyableRoot((destroy) => {
    const close = () => {
      destroy();
      options.onRequestClose?.();
    };
    return <PaginationDialog {...options} open onRequestClose={close} />;
  });
}

const styles = prefixStyles({
  content: { minWidth: "10em", maxHeight: "85vh", textAlign: "center" },
  header: { padding: "0.75em" },
  pageNumber: { flex: "1 0 auto", padding: "0.75em 0", textAlign: "center" },
});
