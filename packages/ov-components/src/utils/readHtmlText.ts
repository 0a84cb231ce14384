/** The text of what the server wrote as HTML. The parsed document is inert: nothing in it loads or runs. */
export const readHtmlText = (html: string): string =>
  new DOMParser().parseFromString(html, "text/html").body.textContent ?? "";
