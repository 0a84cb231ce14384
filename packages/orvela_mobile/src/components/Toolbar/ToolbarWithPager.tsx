import { type PageEntry, showPaginationDialog } from "orvela_mobile/components/Dialogs/PaginationDialog";
import { StaticSizedArea } from "orvela_mobile/components/Page";
import { useColors } from "ov-components/ColorsProvider";
import { IconDropDownArrow, IconThinChevronLeft, IconThinChevronRight } from "ov-components/Icons";
import { ToolbarWithPager as texts } from "ov-components/Locales/sections/orvela_mobile/Toolbar/ToolbarWithPager";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { Theme } from "ov-components/Theme";
import { Toolbar, ToolbarItem } from "ov-components/Toolbar";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface ToolbarWithPagerProps {
  /** Further items before the pager. */
  children?: ReactNode;
  /** The pages, or an empty list if there is only one. */
  pages: readonly PageEntry[];
  currentPageNumber: number;
  hasPrev?: boolean;
  hasNext?: boolean;
  onPageSelected: (pageNumber: number) => void;
  onPreviousPageSelected: () => void;
  onNextPageSelected: () => void;
}

/** The toolbar of a list with pages. */
export function ToolbarWithPager({
  children,
  pages,
  currentPageNumber,
  hasPrev = false,
  hasNext = false,
  onPageSelected,
  onPreviousPageSelected,
  onNextPageSelected,
}: ToolbarWithPagerProps) {
  const { FOOTER_TEXT } = useColors();
  const { pageTemplate, previousPage, nextPage } = useTexts(texts);
  const arrow = (isEnabled: boolean) => ({ color: FOOTER_TEXT, opacity: isEnabled ? 1 : 0.3 });
  const choosePage = () => showPaginationDialog({ currentPageNumber, pages, onPageSelected });

  return (
    <StaticSizedArea>
      <Toolbar>
        {children}
        <ToolbarItem
          aria-label={previousPage}
          icon={<IconThinChevronLeft style={arrow(hasPrev)} />}
          disabled={!hasPrev}
          onTap={onPreviousPageSelected}
        />
        <NoStyleButton data-component-section="current-page-item" onTap={choosePage} style={styles.chooser}>
          <div style={styles.pageNumber}>
            {template(pageTemplate, { page: currentPageNumber, count: pages.length || 1 })}
            <IconDropDownArrow />
          </div>
        </NoStyleButton>
        <ToolbarItem
          aria-label={nextPage}
          icon={<IconThinChevronRight style={arrow(hasNext)} />}
          disabled={!hasNext}
          onTap={onNextPageSelected}
        />
      </Toolbar>
    </StaticSizedArea>
  );
}

const styles = prefixStyles({
  chooser: { ...Theme.Styles.flexStretch, minWidth: 0 },
  pageNumber: {
    ...Theme.Styles.flexLayout,
    justifyContent: "center",
    fontSize: ".8em",
    whiteSpace: "nowrap",
  },
});
