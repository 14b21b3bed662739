/*
 * Draws the assistant's face as an SVG and lets it blink by a timer that swaps the open eyes for
 * closed ones. Asleep, or with reduced motion, no timer runs.
 */
import { useEffect, useId, useState } from 'react';
import Svg, { Circle, Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { isMotionReduced } from '#/components/motion';
import { px2dp } from '#/components/styles';

const BETWEEN_BLINKS = 4000;
const BLINK = 160;

/**
 * Each change of isClosed runs the effect again and sets the next timer: 4000 ms open, 160 ms
 * closed, and so on. The cleanup drops a pending timer when the face falls asleep or unmounts.
 */
function useBlinking(isAwake: boolean): boolean {
  const [isClosed, setClosed] = useState(false);
  useEffect(() => {
    if (!isAwake || isMotionReduced()) return;
    const timer = setTimeout(() => setClosed(!isClosed), isClosed ? BLINK : BETWEEN_BLINKS);
    return () => clearTimeout(timer);
  }, [isAwake, isClosed]);
  return isClosed && isAwake;
}

/** The assistant: awake it blinks now and then, asleep its eyes are closed. */
export function AssistantFace({ size, isAwake = true }: { size: number; isAwake?: boolean }) {
  // In a browser, ids of gradients are shared by the whole document, and the floating icon draws
  // two faces at once, so each needs its own.
  const id = useId();
  const isClosed = useBlinking(isAwake) || !isAwake;
  return (
    <Svg aria-hidden width={px2dp(size)} height={px2dp(size)} viewBox="0 0 56 56">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor="#4965F2" />
          <Stop offset="0.55" stopColor="#8E4FF3" />
          <Stop offset="1" stopColor="#F500D3" />
        </LinearGradient>
      </Defs>
      <Circle cx={28} cy={28} r={27} fill={`url(#${id})`} />
      <Path d="M28 17v-5" stroke="#FFF" strokeWidth={2.5} strokeLinecap="round" />
      <Circle cx={28} cy={11} r={2.5} fill="#FFF" />
      <Rect x={13} y={17} width={30} height={23} rx={9} fill="#FFF" />
      {[22, 34].map((x) =>
        isClosed ? (
          <Path key={x} d={`M${x - 3} 28h6`} stroke="#302E2E" strokeWidth={2.5} strokeLinecap="round" />
        ) : (
          <Rect key={x} x={x - 2.25} y={24} width={4.5} height={8} rx={2.25} fill="#302E2E" />
        ),
      )}
    </Svg>
  );
}
