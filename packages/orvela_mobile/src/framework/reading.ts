/**
 * What is newer? One clock counts the requests that are sent and the changes that are made, and one rule holds for all
 * that the app shows: a reading changes only what hasn't changed since it was asked for.
 *
 * Nobody hands times around. A reply is taken in by its `Reading`; whatever is set meanwhile, however deep, belongs to it.
 */

/** In milliseconds, and never the same twice. */
let clock = 0;

function tick(): number {
  clock = Math.max(clock + 0.001, performance.now());
  return clock;
}

/** Whose reply is being taken in. */
let current: Reading | undefined;
let doubtCount = 0;

/**
 * A function that doesn't return a promise. Attributes that are set after an `await` would count as changes by the
 * user. Asynchronous functions use `keepReading` instead.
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
 * What the server says. "read" tells how things were when it was asked. "done" tells what an action has changed, which holds
 * from the answer on, unless a later action has changed it too. "pushed" comes unasked, and so does whatever is newer.
 */
export class Reading {
  /** From when on that holds. */
  private time?: number;
  private aside?: Reading;

  constructor(
    readonly kind: "read" | "done" | "pushed" = "read",
    /** For how long a message may have been on its way, in milliseconds. */
    private readonly age = 0,
    private readonly askedAt = tick() - age,
  ) {}

  /** Whatever `work` sets counts as said by this reading. */
  take<Result>(work: Synchronous<Result>): Result {
    this.time ??= this.kind === "read" ? this.askedAt : tick();
    return runAs(this, work);
  }

  /** The answer to an action is news of what the action has changed. What it says of anything else is as old as the question. */
  getAside(): Reading {
    if (this.kind !== "done") return this;
    this.aside ??= new Reading("read", 0, this.askedAt);
    return this.aside;
  }

  /** Whether this may contradict what another one has said. */
  outdates(other?: Reading): boolean {
    if (this.kind === "done") return other?.kind !== "done" || other.askedAt <= this.askedAt;
    return !this.mayPrecede(other);
  }

  /** Whether to ask the server once more, which alone knows what is newer. */
  leavesDoubt(other?: Reading): boolean {
    if (!other || !this.mayPrecede(other)) return false;
    // Whatever is newer than a message will be pushed too.
    if (other.kind === "pushed") return other.age > 0;
    // Two answers of the server can wait for the next poll: in a large building each device would cost a request.
    const isAnswered = other.time !== undefined;
    return !(this.kind === "read" && other.kind === "read" && isAnswered);
  }

  /** Nobody can know the order of what happened while this was under way. Messages come in theirs. */
  private mayPrecede(other?: Reading): boolean {
    // Two parts of the same reply never contradict each other, even if one of them counts as older.
    if (!other || other === this || other.aside === this) return false;
    if (this.kind === "pushed" && other.kind === "pushed") return false;
    return (other.time ?? other.askedAt) > this.askedAt;
  }
}

/** For work in steps: those that come later belong to the reading that is being taken in now, if any is. */
export function keepReading() {
  const reading = current;
  return <Result>(work: Synchronous<Result>) => runAs(reading, work);
}

/** For the lists in a reply, which tell of others than its subject. */
export const readAside = <Result>(work: Synchronous<Result>): Result => runAs(current?.getAside(), work);

/** For listeners: what they do about a reading is no part of it. */
export const leaveReading = (work: () => void) => runAs(undefined, work);

/** Whether `work` meets something that may be newer and says otherwise. Only the server can tell then. */
export function meetsDoubt<Result>(work: Synchronous<Result>): boolean {
  const earlierCount = doubtCount;
  work();
  return doubtCount > earlierCount;
}

/** Who has spoken last of each part of something. */
export class LatestWords {
  private readonly first = current;
  private words?: Map<PropertyKey, Reading>;
  /**
   * The latest of them that told of an action. Later readings take its place above, and know of the action. The late answer to
   * an earlier one doesn't.
   */
  private actions?: Map<PropertyKey, Reading>;

  /**
   * Whether the reading that is being taken in may have its say about a part. Without one it is the app that speaks, of now.
   * `isSame` if that changes nothing: then it only confirms what was said.
   */
  admit(part: PropertyKey, isSame = false): boolean {
    this.words ??= new Map();
    const latest = this.words.get(part) ?? this.first;
    const next = current ?? new Reading();
    if (!isSame && next.leavesDoubt(latest)) doubtCount += 1;
    if (!next.outdates(latest) || !next.outdates(this.actions?.get(part))) return false;
    this.words.set(part, next);
    if (next.kind === "done") {
      this.actions ??= new Map();
      this.actions.set(part, next);
    }
    return true;
  }
}
