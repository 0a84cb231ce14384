/** The form for a building's data, and the third-party services that can access the building. */
import { find, findBuilding } from "../account";
import { defineArea } from "../area";
import { offerForm } from "../offer_form";
import { on } from "../router";

declare module "../account" {
  interface Building {
    contact: string;
    integrations: Integration[];
  }
}

interface Integration {
  id: number;
  name: string;
  created_at: string;
}

defineArea({
  startBuilding: () => ({
    contact: "Robin",
    integrations: [
      { id: 1, name: "Harvest Energy Reports", created_at: "2026-03-09T15:20:00Z" },
      { id: 2, name: "Lumen Maintenance", created_at: "2026-08-21T08:05:00Z" },
    ],
  }),
  links: { building: ({ id }) => ({ details: detailsForm({ building: id }) }) },
});

const detailsForm = offerForm({
  path: "/mobile/houses/:building/details",
  commitTo: "PUT /mobile/houses/:building/details",
  title: "Building Settings",
  fields: (call) => [
    { name: "contact", label: "Contact", type: "text", value: findBuilding(call).contact, required: true },
  ],
  commit(values, call) {
    Object.assign(findBuilding(call), values);
  },
});

export const describeIntegrations = (building: number, integrations: Integration[]) =>
  integrations.map((integration) => ({
    ...integration,
    _links: { self: { href: `/mobile/houses/${building}/integrations/${integration.id}` } },
  }));

on("DELETE /mobile/houses/:building/integrations/:integration", (call) => {
  const building = findBuilding(call);
  const removed = find(building.integrations, ({ id }) => id === Number(call.params.integration), "service");
  building.integrations = building.integrations.filter((other) => other !== removed);
  return {};
});
