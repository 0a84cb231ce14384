/**
 * Makes links in HTML from the server open in a browser. In the app's own web view, the linked page would replace the
 * app.
 */
export function openLinksOutside(content: ParentNode): void {
  for (const link of content.querySelectorAll("a, area")) {
    link.setAttribute("target", "_blank");
    link.setAttribute("rel", "noopener noreferrer");
  }
}
