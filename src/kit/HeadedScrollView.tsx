import { type Ref, useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

export interface HeadedScrollViewProps extends ScrollViewProps {
  /** Height of the head: the first part of the content, which only a pull brings into view. */
  head: number;
  ref?: Ref<ScrollView>;
}

/**
 * The platform's scroll view with a head above its visible content. All offsets count from the top of the head,
 * and the view can always rest below it, however short the content is.
 */
export function HeadedScrollView({ head, contentContainerStyle, onLayout, ...rest }: HeadedScrollViewProps) {
  const [height, setHeight] = useState(0);
  return (
    <ScrollView
      contentOffset={{ x: 0, y: head }}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      {...rest}
      contentContainerStyle={[{ minHeight: height + head }, contentContainerStyle]}
      onLayout={(event) => {
        setHeight(event.nativeEvent.layout.height);
        onLayout?.(event);
      }}
    />
  );
}
