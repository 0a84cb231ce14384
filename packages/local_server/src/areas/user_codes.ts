/** The codes with which people open a lock: none so far. */
import { on } from "../router";

on("GET /mobile/devices/:device/user_codes", () => ({ items: [] }));
