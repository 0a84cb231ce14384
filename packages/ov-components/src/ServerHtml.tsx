import DOMPurify from "dompurify";
import { type ComponentPropsWithoutRef, useLayoutEffect, useRef } from "react";

interface ServerHtmlProps extends ComponentPropsWithoutRef<"div"> {
  html: string;
}

/** Text with formatting and links that the server wrote. Nothing in it runs, and its links open outside the app. */
export function ServerHtml({ html, ...attributes }: ServerHtmlProps) {
  const element = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => element.current?.replaceChildren(clean(html)), [html]);
  return <div {...attributes} ref={element} />;
}

function clean(html: string): DocumentFragment {
  const { content } = Object.assign(document.createElement("template"), {
    innerHTML: DOMPurify.sanitize(html, {
      USE_PROFILES: { html: true },
      FORBID_TAGS: ["style", "form", "input", "button", "select", "textarea"],
    }),
  });
  for (const link of content.querySelectorAll("a")) {
    link.target = "_blank";
    link.rel = "noopener noreferrer";
  }
  return content;
}
