import { PlatformInterface } from "orvela_mobile/platform";
import { isProtected, matchesProtectedPin, protectedPinLength, protectPin } from "./protected_pin";
import { StoredValues } from "./stored_values";

export const AUTH_TYPES = {
  PIN: "pin",
  FINGERPRINT: "fingerprint",
  NONE: "none",
  /** Nothing has been chosen yet. */
  UNINITIALIZED: undefined,
} as const;

export const AUTH_LOCKOUT_ATTEMPTS = 5;
export const AUTH_LOCKOUT_MINUTES = 5;

/** Who may use the app on this phone: the account's credentials, and the lock in front of them. */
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

  /** Whether the phone belongs to an account. */
  isActivated(): boolean {
    return this.getMobileId() !== undefined && this.getApiKey() !== undefined;
  }

  /** Whether the lock has to be passed, or first set up, before anything of the account may show. */
  lockRequired(): boolean {
    return this.isActivated() && (this.needsPin() || this.getCurrentAuth() !== AUTH_TYPES.NONE);
  }

  /** One of `AUTH_TYPES`, or what only another version of the app knows: that isn't open to whoever comes. */
  getCurrentAuth(): string | undefined {
    return PlatformInterface.isMobilePlatform() ? this.getValue("auth_type") : AUTH_TYPES.NONE;
  }

  /** Whether this version of the app can ask for what opens the lock. */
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

  /** The fingerprint where the phone can read one, else the PIN. */
  chooseAuth(): void {
    this.setAuthToPin();
    PlatformInterface.isFingerprintAuthAvailable().then(
      (isAvailable) => {
        // The phone may have another setting by now, or another user.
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

  /** Takes over what older versions stored. Runs as soon as that can be read. */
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
