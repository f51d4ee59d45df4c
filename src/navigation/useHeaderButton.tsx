import { useLayoutEffect } from 'react';

import { HeadTextV2 } from '../common/components/text/typography';
import { useLatest } from '../platform/views/useLatest';
import { NavigationButton } from './headerButtons';
import type { Navigation } from './routeTypes';

interface Look {
  color?: string;
  disabled?: boolean;
}

/** A word on the right of the header that does something with the screen. Without a word there is no button. */
export function useHeaderButton(
  navigation: Navigation,
  word: string | undefined,
  onPress: () => void,
  { color = 'gray', disabled = false }: Look = {},
) {
  const press = useLatest(onPress);
  useLayoutEffect(() => {
    const headerRight = () => (
      <NavigationButton right disabled={disabled} onPress={() => press.current()}>
        <HeadTextV2 fixedScale color={color}>
          {word}
        </HeadTextV2>
      </NavigationButton>
    );
    navigation.setOptions({ headerRight: word ? headerRight : undefined });
  }, [navigation, word, color, disabled, press]);
}
