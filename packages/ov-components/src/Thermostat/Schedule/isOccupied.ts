import { occupiedHelper } from "ov-components/Locales/occupiedHelper";

/** Whether a commercial period is occupied. Only its name tells, in the language of the user who created it. */
export const isOccupied = ({ name }: { name?: string }) => occupiedHelper(name ?? "") >= 0;
