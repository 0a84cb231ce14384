/** The scroll positions of pages by their tracking key, until the app is closed. */
const offsets = new Map<string, number>();

export function rememberScrollOffset(trackingKey: string, offset: number) {
  offsets.set(trackingKey, offset);
}

export const recallScrollOffset = (trackingKey: string) => offsets.get(trackingKey) ?? 0;

export const forgetScrollOffsets = () => offsets.clear();
