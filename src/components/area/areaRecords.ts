/** A province, city, county or town. */
export interface Area {
  areaId: number | string;
  name: string;
  /** The areas below it, where they come with it. */
  children?: readonly Area[] | null;
}

/** One level of a choice. */
export interface ChosenArea {
  name: string;
  /** The area's id; "0" where none was chosen. */
  value: string;
}
