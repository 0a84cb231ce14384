import { useInsertionEffect, useRef } from "react";

interface GlobalStyleSheetProps {
  id: string;
  sheet: string;
}

/** Adds a style sheet, usually keyframes, to the document's head once. It isn't removed on unmount. */
export function GlobalStyleSheet({ id, sheet }: GlobalStyleSheetProps) {
  const added = useRef<GlobalStyleSheetProps>(null);

  useInsertionEffect(() => {
    if (added.current) findStyleElement(added.current.id)?.remove();
    added.current = { id, sheet };
    addStyleElement(id, sheet);
  }, [id, sheet]);

  return null;
}

/** Adds a style sheet at once, for styles that an element needs in its first frame. */
GlobalStyleSheet.preload = (id: string, sheet: string) => {
  if (typeof document !== "undefined") addStyleElement(id, sheet);
};

function addStyleElement(id: string, sheet: string) {
  if (findStyleElement(id)) return;
  const element = document.createElement("style");
  element.type = "text/css";
  element.id = id;
  element.textContent = sheet;
  document.head.append(element);
}

function findStyleElement(id: string) {
  return [...document.head.querySelectorAll("style")].find((element) => element.id === id);
}
