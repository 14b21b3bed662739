/**
 * What the foundation has to ask of features. Each is filled by its feature when it starts;
 * until then the answer is "nothing there".
 */
export interface Links {
  /** Pin of the customer being served. */
  customerPin: () => string;
}

export const links: Links = {
  customerPin: () => '',
};
