import DOMPurify from "dompurify";
import { openLinksOutside } from "ov-components/utils/openLinksOutside";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type ComponentPropsWithoutRef, useLayoutEffect, useRef } from "react";

interface ServerHtmlProps extends ComponentPropsWithoutRef<"div"> {
  html: string;
}

/**
 * Shows HTML from the server. Scripts are removed, links open outside the app, and the content can't cover other
 * parts of the page.
 */
export function ServerHtml({ html, style, ...attributes }: ServerHtmlProps) {
  const element = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => element.current?.replaceChildren(clean(html)), [html]);
  return <div {...attributes} ref={element} style={{ ...style, ...styles.frame }} />;
}

function clean(html: string): DocumentFragment {
  const { content } = Object.assign(document.createElement("template"), {
    innerHTML: DOMPurify.sanitize(html, {
      USE_PROFILES: { html: true },
      FORBID_TAGS: ["style", "form", "input", "button", "select", "textarea"],
    }),
  });
  openLinksOutside(content);
  return content;
}

const styles = prefixStyles({
  // The transform moves nothing, but keeps elements with `position: fixed` inside the frame. Content that is too wide
  // can be scrolled.
  frame: { overflowX: "auto", overflowY: "hidden", transform: "translate(0)" },
});
