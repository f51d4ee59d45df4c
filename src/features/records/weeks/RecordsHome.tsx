import { observer } from 'mobx-react-lite';
import { Suspense, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Week } from '../../../common/components/dates/Week';
import { Icon } from '../../../common/components/icons/Icon';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { useTheme } from '../../../common/components/theme';
import type { FromAppContext } from '../../../common/context/withAppContext';
import { text } from '../../../ground/readers';
import type { DataAdapter } from '../../../health_data/collectors';
import { ensureManager } from '../../../health_data/ensureManager';
import type { Navigation, ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderButton } from '../../../navigation/useHeaderButton';
import type { RecordTypeConfig } from '../RecordTypeConfig';
import { recordTypeOf, type RecordTypeId } from '../recordTypes';
import { EmptyDay } from './EmptyDay';
import { RecordDays, type DayRecord } from './RecordDays';
import { waysToAdd } from './waysToAdd';

type RecordsHomeProps = FromAppContext<'healthDataManager'> & ScreenProps<'RecordsHome'>;

/** One kind of record, week by week. */
function RecordsHome({ healthDataManager, navigation, route: { params = {} } }: RecordsHomeProps) {
  const type = recordTypeOf(params.id);
  if (!type) return <NothingToShow dark text="当前无数据" />;
  const id = params.id as RecordTypeId;
  const { dataAdapter } = healthDataManager.getPannelModel(type.modelId)!;
  // An open screen can be asked for another kind.
  return (
    <WeeksOfKind
      key={id}
      id={id}
      title={text(params.title) ?? type.title}
      type={type}
      dataAdapter={dataAdapter as DataAdapter<DayRecord>}
      navigation={navigation}
    />
  );
}

export default ensureManager(RecordsHome, { dark: true });

interface WeeksOfKindProps {
  id: RecordTypeId;
  title: string;
  type: RecordTypeConfig;
  /** Its records are of the kind that the type's view knows. */
  dataAdapter: DataAdapter<DayRecord>;
  navigation: Navigation;
}

const WeeksOfKind = observer(function WeeksOfKind({ id, title, type, dataAdapter, navigation }: WeeksOfKindProps) {
  const { colors } = useTheme();
  const [days] = useState(() => new RecordDays(dataAdapter));
  useEffect(() => days.open(navigation.isFocused), [days, navigation]);
  const { date, list, marked, state } = days;
  const add = waysToAdd(type, navigation, { title, id, date: days.chosen });
  useHeaderButton(navigation, add && '添加', () => add?.choose(), { color: 'white' });

  const mark = { text: '有记录', picture: <Icon icon={type.dateIcon} size={12} color="green" /> };
  const { Content } = type;
  return (
    <View style={[styles.screen, { backgroundColor: colors.dark }]}>
      <View style={styles.week}>
        <Week date={date} onChange={days.choose} markOf={(day) => (marked.has(day) ? mark : undefined)} />
      </View>
      {list.length > 0 ? (
        <Suspense>
          <Content key={date} date={date} list={list as never} navigation={navigation} />
        </Suspense>
      ) : (
        <LoadGuard dark state={state} onRetry={days.load}>
          <EmptyDay key={date} type={type} add={add?.takeFirst} />
        </LoadGuard>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  week: { paddingBottom: 8, borderBottomLeftRadius: 20, borderBottomRightRadius: 20, backgroundColor: 'black' },
});
