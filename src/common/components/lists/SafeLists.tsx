/*
 * Gives flat and section lists the room that `SafeSpace` works out, placed inside their own header
 * and footer so that it scrolls with the content. The top spacer goes before the caller's header
 * and the bottom one after the caller's footer, with `join` merging each pair.
 */
import { isValidElement, type ComponentType, type Ref } from 'react';
import { FlatList, SectionList, View, type FlatListProps, type SectionListProps } from 'react-native';

import { SafeSpace, type Part } from './SafeScrollView';

/** Two things at one end of a list, which takes elements and components alike. */
function join(First: ComponentType | Part | undefined, Second: ComponentType | Part | undefined) {
  // With one side missing, the other goes on as it is, without a wrapping view.
  if (!First || !Second) return First || Second;
  return (
    <View>
      {isValidElement(First) ? First : <First />}
      {isValidElement(Second) ? Second : <Second />}
    </View>
  );
}

/**
 * The joined parts stand after the spread: `props` holds the caller's own header and footer, which
 * would otherwise replace them.
 */
export const SafeFlatList = <Item,>(props: FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }) => (
  <SafeSpace style={props.style} horizontal={props.horizontal}>
    {(top, bottom) => (
      <FlatList
        {...props}
        ListHeaderComponent={join(top, props.ListHeaderComponent)}
        ListFooterComponent={join(props.ListFooterComponent, bottom)}
      />
    )}
  </SafeSpace>
);

export const SafeSectionList = <Item, Section>(
  props: SectionListProps<Item, Section> & { ref?: Ref<SectionList<Item, Section>> },
) => (
  <SafeSpace style={props.style}>
    {(top, bottom) => (
      <SectionList
        {...props}
        ListHeaderComponent={join(top, props.ListHeaderComponent)}
        ListFooterComponent={join(props.ListFooterComponent, bottom)}
      />
    )}
  </SafeSpace>
);
