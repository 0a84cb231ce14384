/** Controls that are loaded when the first device needs one, since most buildings only have thermostats. */
export { ActionButtons } from "./ActionButtons";
export { ActivateLockButton } from "./ActivateLockButton";
export { Alarm } from "./Alarm";
export { Barrier } from "./Barrier";
export { Camera } from "./Camera";
export { Dimmer } from "./Dimmer";
export { Fan } from "./Fan";
export { LockAndUnlock } from "./LockAndUnlock";
export { LockLockButton } from "./LockLockButton";
export { MultiCamera } from "./MultiCamera";
export { NestCamera } from "./NestCamera";
export { NestStructure } from "./NestStructure";
export { Speaker } from "./Speaker";
export { Switch } from "./Switch";
export { Valve } from "./Valve";
export { WindowShadeOpenCloseStop } from "./WindowShadeOpenCloseStop";
export { WindowShadeSetPercentOpen } from "./WindowShadeSetPercentOpen";
