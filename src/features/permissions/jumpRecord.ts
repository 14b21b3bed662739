/** What a message, a push notice or a launch opens. */
export const JumpTypeEnum = {
  default: 'default',
  h5: 'h5',
  app: 'app',
  ostra: 'ostra',
  ostraDialog: 'ostraDialog',
  smartComfortApp: 'smartComfortApp',
} as const;

export interface JumpRecord {
  /** A `JumpTypeEnum` value. */
  jumpType?: string;
  /** Address of a web page, URI-component encoded. */
  targetUrl?: string;
  /** The address is encoded, whatever it looks like. */
  targetUrlDecode?: boolean;
  /** The mini-app to open. */
  uuid?: string;
  /** The target needs no menu. */
  isSkipPermission?: boolean;
  /** The menu that grants the target. */
  selvoMenuRouter?: string;
  pageRoute?: string;
  /** Approval flow of a workflow notice. */
  flowKey?: string;
}
