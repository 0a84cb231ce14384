/** For links that the server wrote: in the app's own web view a page would take the app's place. */
export function openLinksOutside(content: ParentNode): void {
  for (const link of content.querySelectorAll("a, area")) {
    link.setAttribute("target", "_blank");
    link.setAttribute("rel", "noopener noreferrer");
  }
}
