/** What a handler knows of the call beside its parameters. */
export interface Call {
  functionId: string;
  /** Pin of the signed-in staff member; an open function may be called without a login. */
  pin?: string;
  /** Code of the chosen tenant, empty before one is chosen. */
  tenant: string;
  language: string;
  /** Tells the device from others. */
  device?: string;
  /** New versions that the page's address asks for: `?update=package,forced`. */
  update?: string;
}

/** The body of an answer. `success` and `code` are filled in where a handler leaves them out. */
export interface Answer {
  success?: boolean;
  code?: string;
  resCode?: string;
  message?: string;
  data?: unknown;
  [field: string]: unknown;
}

/**
 * Answers one gateway function; whatever it throws becomes the gateway's own error.
 * Instead of a body it may answer a whole `Response`: bytes, or a stream of events.
 */
// biome-ignore lint/suspicious/noExplicitAny: each function names the parameters it reads
export type Handler = ((params: any, call: Call) => Answer | Response | Promise<Answer | Response>) & {
  /** Answers without a gateway login. */
  open?: boolean;
};

/** Handlers by function id. */
export type GatewayFunctions = Record<string, Handler>;

/** Marks a function that answers before the gateway login: languages, the login itself. */
export function open(handler: Handler): Handler {
  return Object.assign(handler, { open: true });
}
