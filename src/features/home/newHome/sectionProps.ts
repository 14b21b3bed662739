export interface SectionProps {
  /** Room above the section. */
  topSpacing?: number;
}
