/** An account that the sign-up has just created. */
export interface NewAccount {
  mobileId: string;
  apiKey: string;
}

/** The phone keeps no credentials before the last step, so these steps bring them along. */
export const getAccountHeaders = ({ mobileId, apiKey }: NewAccount) => ({
  "X-MobileId": String(mobileId),
  "X-ApiKey": apiKey,
});
