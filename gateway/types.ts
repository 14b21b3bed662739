/** What a handler knows of the call beside its parameters. */
export interface Call {
  /** Pin of the signed-in staff member, undefined without a login. */
  pin?: string;
  /** Code of the chosen tenant, empty before one is chosen. */
  tenant: string;
  language: string;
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

/** Answers one gateway function; whatever it throws becomes the gateway's own error. */
// biome-ignore lint/suspicious/noExplicitAny: each function names the parameters it reads
export type Handler = (params: any, call: Call) => Answer | Promise<Answer>;

/** Handlers by function id. */
export type GatewayFunctions = Record<string, Handler>;
