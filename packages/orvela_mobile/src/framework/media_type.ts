/** The media types of resources, which the server uses in the `type` of links and the `item_type` of lists. */
export const MediaType = {
  COLLECTION: "application/vnd.orvela.collection+json",
  DEVICE: "application/vnd.orvela.device+json",
  SCHEMA: "application/vnd.orvela.schema+json",
  AUTOMATION: "application/vnd.orvela.automation+json",
  EVENT: "application/vnd.orvela.event+json",
  MODE: "application/vnd.orvela.mode+json",
  VIDEO: "application/vnd.orvela.video+json",
  LOCATION: "application/vnd.orvela.location+json",
  USER_CODE: "application/vnd.orvela.user-code+json",
  ALERT: "application/vnd.orvela.alert+json",
  NEWS: "application/vnd.orvela.news+json",
  ACCOUNT: "application/vnd.orvela.account+json",
  GEOFENCE: "application/vnd.orvela.geofence+json",
  CHOICE: "application/vnd.orvela.choice+json",
  STREAM: "text/event-stream",
  PHONE: "application/vnd.orvela.phone+json",
} as const;

export type MediaType = (typeof MediaType)[keyof typeof MediaType];
