/**
 * Opens an external URL. Must be called synchronously in the handler of a tap, otherwise the web view blocks the page
 * as a pop-up. The opened page gets neither `window.opener` nor a referrer.
 */
export function safelyOpen(href: string): void {
  const link = document.createElement("a");
  link.href = href;
  link.target = "_blank";
  link.rel = "noopener noreferrer";
  link.dispatchEvent(new MouseEvent("click", { bubbles: true, cancelable: true, view: window }));
}
