/**
 * The link relations that the app uses, each with the suffix of its handler: a resource reads its "child" links in
 * `parseLinksChild`. The handlers are called in this order, so that the children exist before the resource is
 * registered with its "self" link.
 */
export const Rel = {
  acknowledge: "Acknowledge",
  commit: "Commit",
  child: "Child",
  "child-schema": "ChildSchema",
  clear: "Clear",
  clear_all: "ClearAll",
  edit: "Edit",
  filter: "Filter",
  filter_events: "FilterEvents",
  filter_videos: "FilterVideos",
  image: "Image",
  "orvela:history": "History",
  next: "Next",
  previous: "Previous",
  page: "Page",
  self: "Self",
  template: "Template",
  parent: "Parent",
  operation: "Operation",
  automate: "Automate",
  details: "Details",
  video_url: "VideoURL",
  stream: "Stream",
  pending_request: "PendingRequest",
} as const;

export type Rel = keyof typeof Rel;
