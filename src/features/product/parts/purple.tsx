import { GradientGround } from '#/components/page/GradientGround';
import { useColorTheme } from '#/kit/theme';

const colors = {
  light: { word: '#7446D1', tint: ['#F6F1FF', '#E9E2FF'], fill: ['#8A5CE6', '#6A3CC8'] },
  dark: { word: '#B79CF5', tint: ['#2A2236', '#322845'], fill: ['#7446D1', '#5A34A8'] },
} as const;

/** The colour of hints by the AI and of goods on hold. */
export const usePurple = () => colors[useColorTheme()];

/** Fills the box that it stands in. */
export const PurpleGround = ({ kind }: { kind: 'tint' | 'fill' }) => <GradientGround colors={usePurple()[kind]} />;
