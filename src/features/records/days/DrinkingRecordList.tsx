/*
 * Shows a day of drinks as cards that open the form for editing, under a summary of the alcohol
 * they contain. The list feeds both: gramsOfAlcohol gets the whole of it for the summary, and each
 * record becomes a card. DrinkRecordContent is no observer, so record.content has to be read here,
 * inside one, for a record that takes in new JSON to be redrawn.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { BigerDataText, HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { clock } from '../../../ground/clock';
import { rounded } from '../../../ground/rounded';
import type { Navigation } from '../../../navigation/routeTypes';
import { alcoholConsumptionText } from '../drinks';
import type { RecordsData } from '../RecordsData';
import type { DayProps } from '../RecordTypeConfig';
import { CardsOfDay } from './CardsOfDay';
import { DrinkRecordContent } from './DrinkRecordContent';
import { gramsOfAlcohol } from './gramsOfAlcohol';
import { RecordItem } from './RecordItem';

const TITLE = '饮酒记录';

const DrinkingRecordList = observer(function DrinkingRecordList({ date, list, navigation }: DayProps<RecordsData>) {
  // The comparison below yields false, not 0, on a day without alcohol. React Native draws nothing
  // for false but rejects a bare number outside a text.
  const grams = gramsOfAlcohol(list);
  return (
    <CardsOfDay title={TITLE} summary={grams > 0 && <Alcohol date={date} grams={grams} navigation={navigation} />}>
      {list.map((record) => (
        <RecordItem
          key={record.id}
          compact
          time={record.at}
          onPress={() => navigation.navigate('AddRecord', { title: TITLE, id: 'drinking', isEdit: true, details: record })}
        >
          <DrinkRecordContent content={record.content} />
        </RecordItem>
      ))}
    </CardsOfDay>
  );
});

export default DrinkingRecordList;

/**
 * The wording depends on the day: today speaks to the person, any other date just says 当天.
 */
const Alcohol = observer(function Alcohol({ date, grams, navigation }: { date: string; grams: number; navigation: Navigation }) {
  // Rounds first and then pads to two decimals, so 14.2 reads 14.20. alcoholConsumptionText gets
  // this same string and so works from the figure on the screen.
  const amount = rounded(grams, 2).toFixed(2);
  return (
    <View style={styles.alcohol}>
      <Title2TextV2 color="white75">{`${date === clock.today ? '我今天已经' : '当天'}摄入酒精`}</Title2TextV2>
      <View style={styles.amount}>
        <BigerDataText color="white">{amount}</BigerDataText>
        <Title2TextV2 color="white">克</Title2TextV2>
      </View>
      <HeadTextV2 color="white50">
        {alcoholConsumptionText(amount)}{' '}
        <HeadTextV2 accessibilityRole="link" color="green" onPress={() => navigation.navigate('HealthTest')}>
          立即检测
        </HeadTextV2>
      </HeadTextV2>
    </View>
  );
});

const styles = StyleSheet.create({
  alcohol: { gap: 8, paddingHorizontal: 16, paddingTop: 24 },
  amount: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
});
