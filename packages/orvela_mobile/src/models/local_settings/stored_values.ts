import { Model } from "orvela_mobile/framework/model";
import { PlatformInterface } from "orvela_mobile/platform";

/** Strings that are stored on the phone. Raises "settings_changed" whenever a string is written. */
export class StoredValues extends Model {
  getValue(key: string): string | undefined {
    // Converts the value to a string, since some native hosts return booleans.
    const stored = String(PlatformInterface.getStoredValue(key));
    return stored === "undefined" || stored === "null" ? undefined : stored;
  }

  setValue(key: string, value: unknown): void {
    PlatformInterface.setStoredValue(key, String(value));
    this.trigger("settings_changed");
  }

  getFlag(key: string, otherwise = false): boolean {
    const stored = this.getValue(key);
    return stored === undefined ? otherwise : stored.toLowerCase() === "true";
  }

  /** Returns a stored number, or 0 if none is stored. */
  getNumber(key: string): number {
    return Number.parseInt(this.getValue(key) ?? "", 10) || 0;
  }

  removeValue(key: string): void {
    PlatformInterface.clearStoredValue(key);
  }
}
