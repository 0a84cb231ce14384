/** The house that several icons share: a roof that reaches past the walls, and walls with rounded feet. */
export const ROOF = "M3 26L27 5L51 26";
export const WALLS = "M9 20.75V47a2 2 0 0 0 2 2H43a2 2 0 0 0 2-2V20.75";
