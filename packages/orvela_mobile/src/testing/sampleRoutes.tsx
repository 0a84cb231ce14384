/** A small route table for tests of the app's frame, with pages that need no data. */
import { PageFrame } from "orvela_mobile/components/PageFrame";
import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";

export const refreshes: string[] = [];

function SamplePage({ name }: { name: string }) {
  return (
    <PageFrame name={name} title={name} trackingKey={name} onRefresh={() => refreshes.push(name)}>
      {Array.from({ length: 60 }, (_, row) => `${name}, row ${row}`).map((text) => (
        <p key={text}>{text}</p>
      ))}
    </PageFrame>
  );
}

function BrokenPage(): never {
  throw new Error("This page is broken");
}

const UnreachablePage = makeLoaderComponent(() => Promise.reject(new Error("Its code can't be fetched")));

export const signedOutRoutes = [
  defineRoute({ path: "/welcome", render: () => <SamplePage name="Welcome" /> }),
];

export const appRoutes = [
  defineRoute({ path: "/app/home", needsInternet: true, render: () => <SamplePage name="Dashboard" /> }),
  defineRoute({ path: "/app/alerts", needsInternet: true, render: () => <SamplePage name="Alerts" /> }),
  defineRoute({ path: "/app/settings", render: () => <SamplePage name="Settings" /> }),
  defineRoute({ path: "/app/support", render: () => <SamplePage name="Support" /> }),
  defineRoute({ path: "/app/buildings", render: () => <BrokenPage /> }),
  defineRoute({ path: "/app/phones", render: () => <UnreachablePage /> }),
];
