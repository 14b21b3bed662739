/** What a staff member has noted of a talk with a customer. */
export interface FollowUp {
  id: string;
  staffPin: string;
  /** 1 interested, 2 not, 3 annoyed, 4 not reached, 5 to follow up. */
  intentionTag: number;
  content: string;
  at: string;
  /** When to ask again. */
  followTime?: string;
  /** The number that the customer gave. */
  phone?: string;
  /** When they were called before, the newest first: "YYYY-MM-DD HH:mm". */
  calls?: readonly string[];
}
