/** Shows the name of a Wi-Fi network with all its blanks. */
export function NetworkName({ children }: { children: string | undefined }) {
  return <span style={{ whiteSpace: "pre-wrap" }}>{children}</span>;
}
