import { useDarkMode } from "orvela_mobile/components/useDarkMode";
import { prefixStyles } from "ov-components/utils/prefixStyles";

export function DetailsImage({ imageSrc, imageAlt }: { imageSrc: string; imageAlt: string }) {
  const { maybeInvert } = useDarkMode();
  return (
    <div style={styles.box}>
      <img src={imageSrc} alt={imageAlt} style={{ ...styles.picture, ...maybeInvert }} />
    </div>
  );
}

const styles = prefixStyles({
  box: {
    display: "inline-block",
    verticalAlign: "middle",
    maxWidth: "12em",
    margin: "0.25em 1em",
    background: "black",
  },
  picture: { display: "block", width: "100%" },
});
