import DOMPurify from "dompurify";
import { openLinksOutside } from "ov-components/utils/openLinksOutside";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type ComponentPropsWithoutRef, useLayoutEffect, useRef } from "react";

interface ServerHtmlProps extends ComponentPropsWithoutRef<"div"> {
  html: string;
}

/**
 * Text with formatting and links that the server wrote. Nothing in it runs, its links open outside the app, and it can't
 * cover what isn't its own.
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
  // The transform moves nothing, but holds what is fixed to the screen. What is too wide can be scrolled to.
  frame: { overflowX: "auto", overflowY: "hidden", transform: "translate(0)" },
});
