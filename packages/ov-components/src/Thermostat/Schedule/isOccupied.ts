import { occupiedHelper } from "ov-components/Locales/occupiedHelper";

/** Only its name tells a commercial period, in the language of whoever made it. */
export const isOccupied = ({ name }: { name?: string }) => occupiedHelper(name ?? "") >= 0;
