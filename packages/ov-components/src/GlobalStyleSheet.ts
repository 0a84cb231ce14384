import { useInsertionEffect, useRef } from "react";

interface GlobalStyleSheetProps {
  id: string;
  sheet: string;
}

/** Puts a style sheet, mostly keyframes, into the document head once, where it stays for the rest of the run. */
export function GlobalStyleSheet({ id, sheet }: GlobalStyleSheetProps) {
  const added = useRef<GlobalStyleSheetProps>(null);

  useInsertionEffect(() => {
    if (added.current) findStyleElement(added.current.id)?.remove();
    added.current = { id, sheet };
    addStyleElement(id, sheet);
  }, [id, sheet]);

  return null;
}

/** The same at once, for what an element needs at its first drawing. */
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
