/** The first element that matches the selector and contains the text, if one is given. */
export function find(selector: string, text = ""): HTMLElement | undefined {
  const all = document.querySelectorAll<HTMLElement>(selector);
  return [...all].find((element) => element.textContent?.includes(text));
}
