/** An account that the sign-up has just created. */
export interface NewAccount {
  mobileId: string;
  apiKey: string;
}

/**
 * The credentials of the new account as headers. They are only stored on the phone after the last step of the sign-up.
 */
export const getAccountHeaders = ({ mobileId, apiKey }: NewAccount) => ({
  "X-MobileId": String(mobileId),
  "X-ApiKey": apiKey,
});
