import { occupiedHelper } from "ov-components/Locales/occupiedHelper";

/**
 * Whether the building is occupied during a period of a commercial thermostat's schedule. Only the period's name tells
 * this, in the language of the user who created the period.
 */
export const isOccupied = ({ name }: { name?: string }) => occupiedHelper(name ?? "") >= 0;
