import { PlatformInterface } from "orvela_mobile/platform";
import { isProtected, matchesProtectedPin, protectedPinLength, protectPin } from "./protected_pin";
import { StoredValues } from "./stored_values";

export const AUTH_TYPES = {
  PIN: "pin",
  FINGERPRINT: "fingerprint",
  NONE: "none",
  /** The user hasn't chosen a kind of app lock yet. */
  UNINITIALIZED: undefined,
} as const;

export const AUTH_LOCKOUT_ATTEMPTS = 5;
export const AUTH_LOCKOUT_MINUTES = 5;

/** The stored credentials of the account and the settings of the app lock. */
export class AppLock extends StoredValues {
  getMobileId(): string | undefined {
    return this.getValue("mobile_id");
  }

  getApiKey(): string | undefined {
    return this.getValue("api_key");
  }

  setMobileIdAndApiKey(mobileId: string, apiKey: string): void {
    this.setValue("mobile_id", mobileId);
    this.setValue("api_key", apiKey);
  }

  /** Whether credentials of an account are stored. */
  isActivated(): boolean {
    return this.getMobileId() !== undefined && this.getApiKey() !== undefined;
  }

  /** Whether the app lock must be passed, or set up first, before data of the account may be shown. */
  lockRequired(): boolean {
    return this.isActivated() && (this.needsPin() || this.getCurrentAuth() !== AUTH_TYPES.NONE);
  }

  /**
   * Returns the chosen kind of app lock: one of `AUTH_TYPES`, or an unknown value that another version of the app has
   * stored. An unknown value must not unlock the app.
   */
  getCurrentAuth(): string | undefined {
    return PlatformInterface.isMobilePlatform() ? this.getValue("auth_type") : AUTH_TYPES.NONE;
  }

  /** Whether this version of the app supports the chosen kind of app lock. */
  isLockKnown(): boolean {
    const known: (string | undefined)[] = Object.values(AUTH_TYPES);
    return this.needsPin() || known.includes(this.getCurrentAuth());
  }

  setAuthToPin(): void {
    this.setValue("auth_type", AUTH_TYPES.PIN);
  }

  setAuthToFingerprint(): void {
    this.setValue("auth_type", AUTH_TYPES.FINGERPRINT);
  }

  setAuthToNone(): void {
    this.setValue("auth_type", AUTH_TYPES.NONE);
  }

  /** Sets the app lock to the fingerprint if the phone supports fingerprints, or else to the PIN. */
  chooseAuth(): void {
    this.setAuthToPin();
    PlatformInterface.isFingerprintAuthAvailable().then(
      (isAvailable) => {
        // Checks that the PIN is still the chosen app lock, since the user may have changed the setting or signed out
        // meanwhile.
        if (isAvailable && this.getCurrentAuth() === AUTH_TYPES.PIN) this.setAuthToFingerprint();
      },
      () => {},
    );
  }

  needsAuthentication(): boolean {
    const current = this.getCurrentAuth();
    return current === AUTH_TYPES.PIN || current === AUTH_TYPES.FINGERPRINT;
  }

  needsPin(): boolean {
    return PlatformInterface.isMobilePlatform() && !this.hasPin();
  }

  hasPin(): boolean {
    return this.getValue("pin_number") !== undefined;
  }

  pinLength(): number {
    const stored = this.getValue("pin_number") ?? "";
    return isProtected(stored) ? protectedPinLength(stored) : stored.length;
  }

  saveNewPin(pin: string): void {
    this.setValue("pin_number", protectPin(pin));
  }

  isPinValid(typed: string): boolean {
    const stored = this.getValue("pin_number");
    if (stored === undefined) return false;
    if (isProtected(stored)) return matchesProtectedPin(stored, typed);
    if (stored !== typed) return false;
    this.saveNewPin(typed);
    return true;
  }

  recordFailedAuthAttempt(): void {
    this.setValue("auth_attempts", this.getNumber("auth_attempts") + 1);
    this.setValue("auth_attempt_at", Date.now());
  }

  clearFailedAuthAttempts(): void {
    this.setValue("auth_attempts", 0);
    this.setValue("auth_attempt_at", 0);
  }

  isAuthAttemptLockedOut(): boolean {
    const sinceLatest = Date.now() - this.getNumber("auth_attempt_at");
    return (
      sinceLatest < AUTH_LOCKOUT_MINUTES * 60_000 && this.getNumber("auth_attempts") >= AUTH_LOCKOUT_ATTEMPTS
    );
  }

  /**
   * Converts the values that older versions of the app have stored. Must be called when the stored values are
   * available.
   */
  ensureBackwardsCompatibility(): void {
    if (!PlatformInterface.hasStoredValues()) return;
    this.protectOldPin();
    const pinRequired = this.getValue("pin_required")?.toLowerCase();
    if (pinRequired === "true") {
      this.setAuthToPin();
    } else if (pinRequired === "false") {
      this.setAuthToNone();
    } else if (this.getValue("auth_type") === undefined) {
      if (this.hasPin()) this.setAuthToPin();
      else this.chooseAuth();
    }
    this.removeValue("pin_required");
  }

  private protectOldPin(): void {
    const plain = this.getValue("pin") ?? this.getValue("pin_number");
    if (plain && !isProtected(plain)) this.saveNewPin(plain);
    this.removeValue("pin");
  }
}
