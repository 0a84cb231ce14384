/**
 * Options of `androidHost` and `iPhoneHost`. These functions return scripts that simulate the interface of a native
 * host. The host's stored values survive a reload of the page. With `hasFinger` the phone can check fingerprints:
 * when the app asks for a fingerprint, the test passes the result to `useFinger` in the page.
 */
interface PhoneOptions {
  stored: Record<string, string>;
  hasFinger?: boolean;
}

const phone = ({ stored, hasFinger = false }: PhoneOptions) => `
  const readValues = () => JSON.parse(sessionStorage.getItem("phone")) ?? ${JSON.stringify(stored)};
  const changeValues = (change) => {
    const values = readValues();
    change(values);
    sessionStorage.setItem("phone", JSON.stringify(values));
  };
  const hasFinger = ${hasFinger};
  const askForFinger = (answer) => {
    window.useFinger = (result) => {
      delete window.useFinger;
      answer(result);
    };
  };
`;

export const androidHost = (options: PhoneOptions) => `
  ${phone(options)}
  const known = {
    getStoredValue: (key) => readValues()[key] ?? null,
    setStoredValue: (key, value) => changeValues((values) => (values[key] = value)),
    clearStoredValue: (key) => changeValues((values) => delete values[key]),
    clearStoredValues: () => sessionStorage.setItem("phone", "{}"),
    enqueueIn: (name, ms) => void setTimeout(() => PlatformInterface._invokeCallback(name), ms),
    setPlatformAttributes: () => PlatformInterface.setAppVersion("9.9"),
    isFingerprintAuthAvailable: () => hasFinger,
    authenticateWithFingerprint: (name) =>
      askForFinger((result) => PlatformInterface._invokeCallback(name, JSON.stringify(result))),
  };
  delete Array.prototype.at; // as in the oldest web view that the app supports
  delete Object.hasOwn;
  delete HTMLElement.prototype.inert;
  window.AndroidAppInterface = new Proxy(known, { get: (_, name) => known[name] ?? (() => undefined) });
`;

/** Returns a script that simulates the native host of an iPhone with Face ID. */
export const iPhoneHost = (options: PhoneOptions) => `
  ${phone(options)}
  const known = {
    getAllStoredValues: readValues,
    setStoredValue: ({ key, value }) => changeValues((values) => (values[key] = value)),
    clearStoredValue: ({ key }) => changeValues((values) => delete values[key]),
    clearStoredValues: () => sessionStorage.setItem("phone", "{}"),
    isTouchIDAvailable: () => ({ result: hasFinger, isActuallyFaceID: hasFinger }),
    authenticateWithTouchID: () => new Promise(askForFinger),
  };
  const send = fetch;
  window.fetch = async (url, init) => {
    if (!String(url).includes(":4400/")) return send(url, init);
    const command = new URL(url).pathname.split("/").at(-1);
    const data = (await known[command]?.(JSON.parse(init.body))) ?? {};
    return new Response(JSON.stringify({ data }));
  };
`;
