/** The name of a Wi-Fi network, in which every blank counts. */
export function NetworkName({ children }: { children: string | undefined }) {
  return <span style={{ whiteSpace: "pre-wrap" }}>{children}</span>;
}
