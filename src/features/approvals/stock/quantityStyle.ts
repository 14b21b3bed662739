import { useColors } from '#/components/styles';

/** The colour of a quantity: nothing left stands out. */
export function useQuantityColor(): (quantity: number | undefined) => { color: string } {
  const { text, actionText } = useColors();
  return (quantity) => ({ color: quantity ? text : actionText });
}
