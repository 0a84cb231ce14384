import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const ForgotCredentialsPage = {
  index: {
    title: { en_us: "Account Recovery", fr_ca: "Récupération du compte", es_mx: "Recuperación de la cuenta" },
    usernameCallToAction: {
      en_us: "Enter your username and we will send you an email to reset your password.",
      fr_ca:
        "Entrez votre nom d'utilisateur et nous vous enverrons un courriel pour réinitialiser votre mot de passe.",
      es_mx:
        "Ingrese su nombre de usuario y le enviaremos un correo electrónico para restablecer su contraseña.",
    },
    usernameLabel: commonTexts.username,
    usernameRequiredError: {
      en_us: "Username is required",
      fr_ca: "Le nom d'utilisateur est requis",
      es_mx: "El nombre de usuario es obligatorio",
    },
    resetPasswordButton: commonTexts.resetPassword,
    passwordCallToAction: {
      en_us: "Enter your email address and we will send you an email to recover your username.",
      fr_ca:
        "Entrez votre adresse courriel et nous vous enverrons un courriel pour récupérer votre nom d'utilisateur.",
      es_mx:
        "Ingrese su dirección de correo electrónico y le enviaremos un mensaje para recuperar su nombre de usuario.",
    },
    emailLabel: { en_us: "Email Address", fr_ca: "Adresse courriel", es_mx: "Correo electrónico" },
    emailRequiredError: {
      en_us: "Email Address is required",
      fr_ca: "L'adresse courriel est requise",
      es_mx: "El correo electrónico es obligatorio",
    },
    emailInvalidError: {
      en_us: "Email Address is invalid",
      fr_ca: "L'adresse courriel n'est pas valide",
      es_mx: "El correo electrónico no es válido",
    },
    recoverUsernameButton: {
      en_us: "Recover Username",
      fr_ca: "Récupérer le nom d'utilisateur",
      es_mx: "Recuperar nombre de usuario",
    },
    networkError: commonTexts.networkError,
  },
  CredentialsRequestedDialog: {
    successPt1Template: {
      en_us:
        "Thank you. You should receive an email shortly with #{REQUESTEDEMAIL}#. The email may take 5-10 minutes to arrive.",
      fr_ca:
        "Merci. Vous devriez recevoir sous peu un courriel contenant ceci : #{REQUESTEDEMAIL}#. Le courriel peut prendre de 5 à 10 minutes à arriver.",
      es_mx:
        "Gracias. En breve debería recibir un correo electrónico con lo siguiente: #{REQUESTEDEMAIL}#. El correo puede tardar de 5 a 10 minutos en llegar.",
    },
    successPt2Template: {
      en_us:
        "If you do not receive the email please check your spam folder and make sure that you are not blocking email from #{SUPPORT}#.",
      fr_ca:
        "Si vous ne recevez pas le courriel, vérifiez votre dossier de pourriels et assurez-vous de ne pas bloquer les courriels de #{SUPPORT}#.",
      es_mx:
        "Si no recibe el correo, revise su carpeta de correo no deseado y asegúrese de no bloquear los mensajes de #{SUPPORT}#.",
    },
    successPt3Template: {
      en_us:
        "For your security we cannot confirm whether the #{PROVIDEDCREDENTIAL}# you entered was correct. If you do not receive your email try again and make sure your #{PROVIDEDCREDENTIAL}# is entered correctly.",
      fr_ca:
        "Pour votre sécurité, nous ne pouvons pas confirmer si l'information entrée (#{PROVIDEDCREDENTIAL}#) était exacte. Si vous ne recevez pas le courriel, réessayez et assurez-vous que cette information (#{PROVIDEDCREDENTIAL}#) est entrée correctement.",
      es_mx:
        "Por su seguridad, no podemos confirmar si el dato ingresado (#{PROVIDEDCREDENTIAL}#) era correcto. Si no recibe el correo, intente de nuevo y asegúrese de ingresar correctamente ese dato (#{PROVIDEDCREDENTIAL}#).",
    },
  },
  ForgotCredentialsButton: {
    iForgotCredentials: {
      en_us: "I forgot my Username or Password",
      fr_ca: "J'ai oublié mon nom d'utilisateur ou mon mot de passe",
      es_mx: "Olvidé mi nombre de usuario o contraseña",
    },
  },
} satisfies Section;
