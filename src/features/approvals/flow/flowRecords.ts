/** One step of an approval. */
export interface FlowNode {
  nodeName?: string;
  /** One of `flowStatusEnum`; empty while nobody has decided. */
  result?: string | null;
  /** The gateway's own word for the result. */
  resultName?: string | null;
  /** Who has decided, or has to. */
  operateName?: string | null;
  operateTime?: string | number | null;
  remark?: string | null;
  /** What the history calls the step. */
  newNodeName?: string;
}

/** Something that waits for a yes, or has got its answer. */
export interface FlowInstance {
  instanceId: string;
  /** Tells what kind it is, and so which screen shows it. */
  flowKey?: string;
  /** Number of the document that it decides on. */
  flowKeyUniqueId?: string;
  /** The store, or its warehouse, that asks. */
  startOrgCode?: string | number;
  instanceName?: string;
  startTime?: string | number;
  startUserName?: string;
  startPin?: string;
  yunSmaImageUrl?: string | null;
  /** One of `flowStatusEnum`. */
  flowStatus?: string;
  flowStatusName?: string;
  /** In the order of the steps: who asks comes first. */
  nodeChangeResults?: readonly FlowNode[] | null;
  /** JSON text: the keys of what is to be approved. */
  dataMap?: string | null;
  /** Whether it waits for who is signed in. */
  auth?: boolean;
}

export interface FlowDetail {
  flowInstanceInfo?: FlowInstance;
}

export const opinionEnum = { AGREE: 0, REFUSE: 1 } as const;
export type Opinion = (typeof opinionEnum)[keyof typeof opinionEnum];

export interface Decision {
  instanceId: string;
  /** May be empty. */
  comments: string;
  opinion: Opinion;
  flowKey?: string;
}
