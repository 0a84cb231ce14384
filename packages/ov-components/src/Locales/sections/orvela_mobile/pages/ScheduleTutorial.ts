import { OptionsOverlay } from "ov-components/Locales/sections/orvela_mobile/dialogs/OptionsOverlay";
import { Footer } from "ov-components/Locales/sections/ov_components/schedules/Footer";
import type { Section } from "ov-components/Locales/Text";

export const ScheduleTutorial = {
  scroll: {
    en_us: "Scroll horizontally",
    fr_ca: "Faites défiler à l'horizontale",
    es_mx: "Desplácese horizontalmente",
  },
  dragAligned: {
    en_us: "Drag aligned periods in a single action using the round handle",
    fr_ca: "Déplacez d'un seul geste les périodes alignées avec la poignée ronde",
    es_mx: "Mueva de una sola vez los períodos alineados con el control redondo",
  },
  dragSingle: {
    en_us: "Drag weekday start and end time handles to change individually",
    fr_ca: "Déplacez le début et la fin d'une période pour changer un seul jour",
    es_mx: "Mueva el inicio y el fin de un período para cambiar un solo día",
  },
  rotate: {
    en_us: "Rotate phone to landscape for wider view",
    fr_ca: "Tournez le téléphone à l'horizontale pour voir plus large",
    es_mx: "Gire el teléfono para ver más a lo ancho",
  },
  editPeriod: {
    en_us: "Tap a period name to edit that period",
    fr_ca: "Touchez le nom d'une période pour la modifier",
    es_mx: "Toque el nombre de un período para modificarlo",
  },
  next: OptionsOverlay.next,
  skipIntro: { en_us: "Skip Intro", fr_ca: "Passer l'intro", es_mx: "Omitir intro" },
  done: Footer.done,
} satisfies Section;
