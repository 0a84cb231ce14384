import { Divider } from "ov-components/ItemList/Divider";
import { ScrollableDiv } from "ov-components/ScrollableDiv";
import { SectionSpinnerOverlay } from "ov-components/SectionSpinnerOverlay";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { NewsControls, type NewsControlsProps } from "./NewsControls";
import { NewsPage, type NewsPageProps } from "./NewsPage";

interface DumbNewsProps
  extends NewsPageProps,
    Pick<NewsControlsProps, "isShowNewsChecked" | "onShowNewsClicked"> {
  hasPreviousPage: boolean;
  showPreviousPage: () => void;
  hasNextPage: boolean;
  showNextPage: () => void;
  /** Whether the previous or next news item is loading. */
  isLoading: boolean;
}

export function DumbNews(props: DumbNewsProps) {
  return (
    <div data-component-name="DumbNews" style={styles.box}>
      <ScrollableDiv style={styles.page}>
        <NewsPage headline={props.headline} publishedDate={props.publishedDate} content={props.content} />
      </ScrollableDiv>
      <Divider />
      <NewsControls
        isShowNewsChecked={props.isShowNewsChecked}
        onShowNewsClicked={props.onShowNewsClicked}
        onBackArrowClicked={props.hasPreviousPage ? props.showPreviousPage : undefined}
        onForwardArrowClicked={props.hasNextPage ? props.showNextPage : undefined}
      />
      {props.isLoading && <SectionSpinnerOverlay />}
    </div>
  );
}

const styles = prefixStyles({
  box: {
    position: "relative",
    isolation: "isolate",
    display: "flex",
    flexDirection: "column",
    width: "14em",
    maxWidth: "80vw",
    maxHeight: "80vh",
  },
  page: { flex: "0 1 auto", minHeight: 0 },
});
