let parameters: Map<string, string | undefined> | undefined;

function getParameter(name: string): string | undefined {
  parameters ??= new Map(
    (globalThis.location?.search ?? "")
      .slice(1)
      .split("&")
      .map((piece) => piece.split("=") as [string, string | undefined]),
  );
  return parameters.get(name);
}

/** The parameters of the page's URL, without URL decoding. */
export const QueryParams = {
  /** "android", "ios-wkwebview" or "ios-uiwebview" if a native host has opened the page. */
  platform: () => getParameter("platform"),
  resetPasswordCode: () => getParameter("reset_password_code"),
  transferAccountCode: () => getParameter("transfer_account_code"),
};
