/**
 * Opens an external URL. Must be called synchronously while a tap is handled, otherwise the web view blocks it as a
 * pop-up. The opened page gets neither `window.opener` nor a referrer.
 */
export function safelyOpen(href: string): void {
  const link = document.createElement("a");
  link.href = href;
  link.target = "_blank";
  link.rel = "noopener noreferrer";
  link.dispatchEvent(new MouseEvent("click", { bubbles: true, cancelable: true, view: window }));
}
