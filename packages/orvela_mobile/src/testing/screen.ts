/** Functions that find and press elements on the screen, for tests of the whole app. */
import { history } from "orvela_mobile/history";
import { tap } from "ov-components/testing/tap";
import { expect } from "vitest";
import { page } from "vitest/browser";

export const route = () => history.location.pathname;

export const button = (name: string) => page.getByRole("button", { name, exact: true });

export const field = (name: string) => page.getByRole("textbox", { name, exact: true });

/** Presses the button with this name. If there are several, presses the last one in the document, where dialogs are. */
export const press = (name: string) => tap(button(name).last());

export const expectText = (text: string | RegExp) =>
  expect.element(page.getByText(text).last()).toBeVisible();
