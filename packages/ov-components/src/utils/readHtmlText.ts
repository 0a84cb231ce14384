/** The plain text of HTML from the server. `DOMParser` loads and runs nothing in it. */
export const readHtmlText = (html: string): string =>
  new DOMParser().parseFromString(html, "text/html").body.textContent ?? "";
