import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const AlertContactsPage = {
  title: { en_us: "Alert Contacts", fr_ca: "Contacts d'alerte", es_mx: "Contactos de alerta" },
  newContact: { en_us: "New Contact", fr_ca: "Nouveau contact", es_mx: "Nuevo contacto" },
  editContact: { en_us: "Edit Contact", fr_ca: "Modifier le contact", es_mx: "Editar contacto" },
  pushNotifications: {
    en_us: "Push Notifications",
    fr_ca: "Notifications poussées",
    es_mx: "Notificaciones push",
  },
  notLoaded: {
    en_us: "The contacts could not be loaded.",
    fr_ca: "Les contacts n'ont pas pu être chargés.",
    es_mx: "No se pudieron cargar los contactos.",
  },
  emailCaption: { en_us: "Email", fr_ca: "Courriel", es_mx: "Correo" },
  phoneCaption: { en_us: "Phone", fr_ca: "Téléphone", es_mx: "Teléfono" },
  editButton: commonTexts.edit,
  deleteButton: commonTexts.delete,
  deleteConfirmationTemplate: {
    en_us: "Are you sure you want to delete #{NAME}#?",
    fr_ca: "Voulez-vous vraiment supprimer #{NAME}#?",
    es_mx: "¿Seguro que desea eliminar a #{NAME}#?",
  },
} satisfies Section;
