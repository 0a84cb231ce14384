/** In milliseconds. */
const LONGEST_WAIT = 50;

/**
 * For controls that answer a press or a key by themselves: the click that the browser sends for it comes later and
 * is expected. Those of screen readers and voice control, which press nothing, come unexpected and want an answer.
 */
export function createClickExpectation() {
  let latestAnswer = Number.NEGATIVE_INFINITY;

  return {
    expectClick() {
      latestAnswer = performance.now();
    },
    /** The click of a release that was answered comes only now, however long that took. */
    prolong({ timeStamp }: Event) {
      if (latestAnswer > timeStamp) latestAnswer = performance.now();
    },
    isUnexpected(click: MouseEvent): boolean {
      return click.detail === 0 && performance.now() - latestAnswer > LONGEST_WAIT;
    },
  };
}
