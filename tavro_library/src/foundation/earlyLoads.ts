/** Whoever looks later sees what is true by then. */
const MILLISECONDS_TO_LOOK = 10_000;

interface EarlyLoad<Load> {
  wanted: string;
  load: Load;
  endedAt?: number;
}

/** Keeps what a start asks for before the page that shows it is drawn. */
export function createEarlyLoads<Load>() {
  let early: EarlyLoad<Load> | undefined;
  return {
    /** Whoever takes the load tells of its failure. */
    keep(wanted: string, load: Load, end: Promise<unknown>) {
      const kept: EarlyLoad<Load> = { wanted, load };
      const noteEnd = () => void (kept.endedAt = Date.now());
      end.then(noteEnd, noteEnd);
      early = kept;
    },
    /** Only for the first one who asks, and only what they want. */
    take(wanted: string | undefined): Load | undefined {
      const found = early;
      early = undefined;
      if (!found || found.wanted !== wanted) return undefined;
      const { endedAt = Date.now() } = found;
      return Date.now() - endedAt < MILLISECONDS_TO_LOOK ? found.load : undefined;
    },
  };
}
