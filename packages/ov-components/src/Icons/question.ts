/** The hook of a question mark: its bow has the radius 1 about the origin, its foot ends at 0 2.4. */
export const QUESTION_HOOK = "M-1 0A1 1 0 1 1 .5 .866A1 1 0 0 0 0 1.732V2.4";
