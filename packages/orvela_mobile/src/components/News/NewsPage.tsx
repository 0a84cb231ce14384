import { useColors } from "ov-components/ColorsProvider";
import { DateTime } from "ov-components/DateTime";
import { News as texts } from "ov-components/Locales/sections/orvela_mobile/News";
import { useTexts } from "ov-components/Locales/useTexts";
import { ServerHtml } from "ov-components/ServerHtml";
import { prefixStyles } from "ov-components/utils/prefixStyles";

export interface NewsPageProps {
  headline?: string;
  publishedDate?: string;
  /** The text of the news item as HTML. */
  content?: string;
}

export function NewsPage({ headline, publishedDate, content = "" }: NewsPageProps) {
  const { LABEL } = useColors();
  const { datePattern } = useTexts(texts);
  return (
    <div data-component-name="NewsPage" style={styles.page}>
      <div data-component-section="headline" style={styles.headline}>
        {headline}
      </div>
      <ServerHtml data-component-section="content" html={content} style={{ color: LABEL }} />
      {publishedDate && (
        <div data-component-section="date" style={{ ...styles.date, color: LABEL }}>
          <DateTime value={publishedDate} format={datePattern} />
        </div>
      )}
    </div>
  );
}

const styles = prefixStyles({
  page: { padding: "1em", overflowWrap: "break-word" },
  headline: { fontSize: "1.25em" },
  date: { fontSize: "0.8em" },
});
