import { occupiedHelper } from "ov-components/Locales/occupiedHelper";

/**
 * Whether a commercial period is occupied. Only the period's name tells this, in the language of the user who created
 * the period.
 */
export const isOccupied = ({ name }: { name?: string }) => occupiedHelper(name ?? "") >= 0;
