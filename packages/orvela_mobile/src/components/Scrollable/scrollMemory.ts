/** Scroll offsets of pages that were left, by tracking key. Lives as long as the run of the app. */
const offsets = new Map<string, number>();

export function rememberScrollOffset(trackingKey: string, offset: number) {
  offsets.set(trackingKey, offset);
}

export const recallScrollOffset = (trackingKey: string) => offsets.get(trackingKey) ?? 0;

export const forgetScrollOffsets = () => offsets.clear();
