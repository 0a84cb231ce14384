/**
 * Opens an outside address. Call it while the user's tap is handled: later the web view takes it for a pop-up.
 * The opened page gets neither a handle on the app nor its address.
 */
export function safelyOpen(href: string): void {
  const link = document.createElement("a");
  link.href = href;
  link.target = "_blank";
  link.rel = "noopener noreferrer";
  link.dispatchEvent(new MouseEvent("click", { bubbles: true, cancelable: true, view: window }));
}
