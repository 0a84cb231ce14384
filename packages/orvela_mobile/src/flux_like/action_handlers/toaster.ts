import { addMessage } from "orvela_mobile/components/Toaster/addMessage";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";

Dispatch.on("SHOW_TOAST", addMessage);
