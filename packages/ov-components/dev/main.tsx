import "orvela_mobile/styl/app.css";
import { BackButtonListener } from "ov-components/BackButtonResponder";
import { createRoot } from "react-dom/client";
import { KitPage } from "./KitPage";

const backButtonListener = new BackButtonListener();
BackButtonListener.setSingleton(backButtonListener);
backButtonListener.startListening();

document.body.style.fontFamily = "Roboto, system-ui, sans-serif";
createRoot(document.getElementById("root") as HTMLElement).render(<KitPage />);
