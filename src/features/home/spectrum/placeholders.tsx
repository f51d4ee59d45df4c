/*
 * Draws the show types as a row of text buttons and the spectrum data as one line of text.
 */
import { Pressable, View } from 'react-native';

import { BodyText } from '../../../common/components/typography';
import type { SpectrumDataListProps, SpectrumTypeBarProps } from './lists/props';

/**
 * Compares with the type's own `index`, not its place in the list.
 */
export const SpectrumTypeBar = ({ showTypeList, typeIndex, selectTypeCallBack }: SpectrumTypeBarProps) => (
  <View style={{ flexDirection: 'row', height: 40, gap: 16 }}>
    {showTypeList.map(({ index, name }) => (
      <Pressable key={index} role="button" onPress={() => selectTypeCallBack(index)}>
        <BodyText color={index === typeIndex ? 'white' : 'gray'}>{name}</BodyText>
      </Pressable>
    ))}
  </View>
);

/**
 * Page 1 of data with the keys `a` and `b` reads "1 a b".
 */
export const SpectrumDataList = ({ data, index }: SpectrumDataListProps) => (
  <BodyText color="white">{`${index} ${Object.keys(data).join(' ')}`}</BodyText>
);
