/** The first element that fits a selector and, if given, has a text in it. */
export function find(selector: string, text = ""): HTMLElement | undefined {
  const all = document.querySelectorAll<HTMLElement>(selector);
  return [...all].find((element) => element.textContent?.includes(text));
}
