import { expect, test } from "vitest";
import { Emitter } from "./emitter";

test("listeners are called in the order of registration, with the arguments of the event", () => {
  const source = new Emitter();
  const heard: unknown[] = [];
  source.on("open close", (door: string) => heard.push(["first", door]));
  source.on("all", (name: string, door: string) => heard.push([name, door]));
  source.once("open", (door: string) => heard.push(["once", door]));
  source.trigger("open", "a").trigger("close", "b").trigger("open", "c");
  expect(heard).toEqual([
    ["first", "a"],
    ["once", "a"],
    ["open", "a"],
    ["first", "b"],
    ["close", "b"],
    ["first", "c"],
    ["open", "c"],
  ]);
});

test("`off` removes the listeners that match all its arguments", () => {
  const owner = {};
  const [one, two] = [() => heard.push("one"), () => heard.push("two")];
  const heard: string[] = [];
  const hear = (remove: (source: Emitter) => void) => {
    const source = new Emitter().on("a b", one).on("a", two, owner).once("b", two);
    remove(source);
    heard.length = 0;
    source.trigger("a").trigger("b");
    return heard.join(" ");
  };
  expect(hear(() => {})).toBe("one two one two");
  expect(hear((source) => source.off("a"))).toBe("one two");
  expect(hear((source) => source.off(null, two))).toBe("one one");
  expect(hear((source) => source.off("a b", one))).toBe("two two");
  expect(hear((source) => source.off(null, null, owner))).toBe("one one two");
  expect(hear((source) => source.off())).toBe("");
});

test("listeners that are removed or added during an event aren't called for this event", () => {
  const source = new Emitter();
  const heard: string[] = [];
  const removed = () => heard.push("removed");
  source.on("close", () => {
    source.off("close", removed);
    source.on("close", () => heard.push("added"));
  });
  source.on("close", removed);
  source.trigger("close");
  expect(heard).toEqual([]);
});

test("`stopListening` removes one or all listeners on other objects", () => {
  const [listener, door, window] = [new Emitter(), new Emitter(), new Emitter()];
  const heard: string[] = [];
  listener.listenTo(door, "open close", () => heard.push("door"));
  listener.listenTo(window, "open", () => heard.push("window"));
  door.on("open", () => heard.push("somebody else"));

  listener.stopListening(door, "close");
  door.trigger("close").trigger("open");
  listener.stopListening();
  door.trigger("open");
  window.trigger("open");
  expect(heard).toEqual(["door", "somebody else", "somebody else"]);
});
