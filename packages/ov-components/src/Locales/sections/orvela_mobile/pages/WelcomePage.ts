import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const WelcomePage = {
  logIn: commonTexts.logIn,
  exploreDemo: { en_us: "Explore Demo", fr_ca: "Explorer la démo", es_mx: "Explorar la demo" },
  signUpNow: { en_us: "Sign Up Now", fr_ca: "S'inscrire", es_mx: "Regístrese ahora" },
} satisfies Section;
