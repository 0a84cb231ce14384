/**
 * Keeps old replies of the server from overwriting newer data. The rule is the same for all models: a reply only
 * changes attributes that haven't changed since its request was sent.
 *
 * Each request has a `Reading`. `reading.take(work)` runs the function that applies the reply, and every attribute that
 * is set meanwhile is attributed to that reading. No function has to pass timestamps on.
 */

/** The latest time that `tick` has returned, in milliseconds. Every call of `tick` returns a later time. */
let clock = 0;

function tick(): number {
  clock = Math.max(clock + 0.001, performance.now());
  return clock;
}

/** The reading whose reply is being applied. While this is undefined, attributes are set by the app or the user. */
let current: Reading | undefined;
/** Counts the attributes for which it was unclear whether the reply or the current value was newer. */
let doubtCount = 0;

/**
 * A function that applies a reply and doesn't return a promise. Attributes that are set after an `await` would count as
 * changes by the user. Asynchronous functions use `captureReading` instead.
 */
// biome-ignore lint/suspicious/noConfusingVoidType: `undefined` would refuse a function that returns nothing.
export type Synchronous<Result> = () => Result & ({ then?: never } | void);

function runAs<Result>(reading: Reading | undefined, work: Synchronous<Result>): Result {
  const outer = current;
  current = reading;
  try {
    return work();
  } finally {
    current = outer;
  }
}

/**
 * One reply or message of the server, which is one of three kinds:
 *
 * - "read" is the reply to a request for data. It describes the state at the time of the request.
 * - "changed" is the reply to an action. It is valid from the time of the reply, unless a later action changes the same
 *   attribute.
 * - "pushed" is a message that the server sends by itself. The server pushes later changes as well.
 */
export class Reading {
  /** The time from which the data are valid. Undefined until the data are applied. */
  private time?: number;
  private embedded?: Reading;

  constructor(
    readonly kind: "read" | "changed" | "pushed" = "read",
    /** The longest time in milliseconds that a pushed message may have taken to arrive. */
    private readonly age = 0,
    private readonly askedAt = tick() - age,
  ) {}

  /** Runs `work`, which applies the data. All attributes that it sets are attributed to this reading. */
  take<Result>(work: Synchronous<Result>): Result {
    this.time ??= this.kind === "read" ? this.askedAt : tick();
    return runAs(this, work);
  }

  /**
   * The reading for other resources that are embedded in the reply. After an action, only the changed resource is
   * sure to be up to date. Embedded resources count as read when the request was sent.
   */
  getEmbeddedReading(): Reading {
    if (this.kind !== "changed") return this;
    this.embedded ??= new Reading("read", 0, this.askedAt);
    return this.embedded;
  }

  /**
   * Whether the data of this reading are newer than those of `other`, and so may overwrite an attribute that `other` has
   * set. Returns true if no reading has set the attribute yet.
   */
  outdates(other?: Reading): boolean {
    if (this.kind === "changed") return other?.kind !== "changed" || other.askedAt <= this.askedAt;
    return !this.mayPrecede(other);
  }

  /** Whether it is unclear if this reading or `other` is newer, so that only another request can tell. */
  leavesDoubt(other?: Reading): boolean {
    if (!other || !this.mayPrecede(other)) return false;
    // Trusts a message that was pushed without a delay, since the server would also have pushed any later change.
    if (other.kind === "pushed") return other.age > 0;
    // Leaves the decision between two replies of the kind "read" to the next poll, since a large building could
    // otherwise cause a request for each device. A change by the app has no `time`.
    const isAnswered = other.time !== undefined;
    return !(this.kind === "read" && other.kind === "read" && isAnswered);
  }

  /**
   * Whether this reading may be older than `other`, because `other` was applied after the request of this reading was
   * sent. Pushed messages always arrive in order.
   */
  private mayPrecede(other?: Reading): boolean {
    // Two parts of the same reply never contradict each other, even if one of them counts as older.
    if (!other || other === this || other.embedded === this) return false;
    if (this.kind === "pushed" && other.kind === "pushed") return false;
    return (other.time ?? other.askedAt) > this.askedAt;
  }
}

/**
 * Returns a function that runs later steps as a part of the reply that is being applied now. Asynchronous functions
 * that apply a reply must call `captureReading` before their first `await`.
 */
export function captureReading() {
  const reading = current;
  return <Result>(work: Synchronous<Result>) => runAs(reading, work);
}

/**
 * Runs `work`, which applies a list that is embedded in a reply. After an action, the list may be older than the
 * changed resource.
 */
export const readEmbedded = <Result>(work: Synchronous<Result>): Result =>
  runAs(current?.getEmbeddedReading(), work);

/**
 * Runs `work`, which calls event listeners. Attributes that they set count as changes by the app, not by the server.
 */
export const leaveReading = (work: () => void) => runAs(undefined, work);

/**
 * Runs `work`, which applies a reply. Returns whether the reply contradicts a value that may be newer. If so, only
 * another request can tell the current value.
 */
export function meetsDoubt<Result>(work: Synchronous<Result>): boolean {
  const earlierCount = doubtCount;
  work();
  return doubtCount > earlierCount;
}

/** Stores which reading has set each attribute of a model. */
export class LatestReadings {
  private readonly first = current;
  private latest?: Map<PropertyKey, Reading>;
  /**
   * The latest reading of the kind "changed" for each attribute. It stays here when a newer reading replaces it in
   * `latest`, so that a late reply to an earlier action is still recognised as outdated.
   */
  private actions?: Map<PropertyKey, Reading>;

  /**
   * Returns whether the current reading may set an attribute and, if so, stores it as the attribute's latest reading.
   * Changes by the app are always newer. `isSame` means that the reading only confirms the current value.
   */
  admit(attribute: PropertyKey, isSame = false): boolean {
    this.latest ??= new Map();
    const latest = this.latest.get(attribute) ?? this.first;
    const next = current ?? new Reading();
    if (!isSame && next.leavesDoubt(latest)) doubtCount += 1;
    if (!next.outdates(latest) || !next.outdates(this.actions?.get(attribute))) return false;
    this.latest.set(attribute, next);
    if (next.kind === "changed") {
      this.actions ??= new Map();
      this.actions.set(attribute, next);
    }
    return true;
  }
}
