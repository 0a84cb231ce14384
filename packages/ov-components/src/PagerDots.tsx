import { PagerDots as texts } from "ov-components/Locales/sections/ov_components/PagerDots";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { prefixStyles } from "ov-components/utils/prefixStyles";

interface PagerDotsProps {
  length: number;
  selectedIndex: number;
  onDotTapped: (index: number) => void;
}

/** One dot for each page of a pager. */
export function PagerDots({ length, selectedIndex, onDotTapped }: PagerDotsProps) {
  const { pageTemplate } = useTexts(texts);
  return (
    <div data-component-name="PagerDots" style={styles.dots}>
      {Array.from({ length }, (_, index) => (
        <NoStyleButton
          // biome-ignore lint/suspicious/noArrayIndexKey: the dots are only identified by their position
          key={index}
          aria-label={template(pageTemplate, { number: index + 1 })}
          aria-current={index === selectedIndex}
          onTap={() => onDotTapped(index)}
          style={styles.button}
        >
          <div style={styles.center}>
            <div
              data-component-section="dot"
              style={{
                ...styles.dot,
                backgroundColor: index === selectedIndex ? "currentColor" : "transparent",
              }}
            />
          </div>
        </NoStyleButton>
      ))}
    </div>
  );
}

const styles = prefixStyles({
  dots: { display: "flex", alignItems: "center", justifyContent: "space-around", width: "100%" },
  button: { width: "1.5em", height: "1.5em", borderRadius: "50%" },
  center: { display: "flex", alignItems: "center", justifyContent: "center" },
  dot: {
    boxSizing: "border-box",
    width: "1em",
    height: "1em",
    borderRadius: "50%",
    border: "1px solid currentColor",
    transition: "background-color 200ms ease-in-out",
  },
});
