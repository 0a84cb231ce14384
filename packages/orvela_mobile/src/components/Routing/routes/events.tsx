import { CurrentLocationCollectionProvider } from "orvela_mobile/components/CurrentLocationCollectionProvider";
import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";

const EventsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/EventsPage").then((module) => module.EventsPage),
);

export const routes = [
  defineRoute({
    path: "/app/events",
    needsInternet: true,
    render: (state) => (
      <CurrentLocationCollectionProvider collectionName="events">
        {(events) => <EventsPage collection={events} filterHref={state?.filterHref} />}
      </CurrentLocationCollectionProvider>
    ),
  }),
];
