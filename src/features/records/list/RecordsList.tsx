import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { OpenLink } from '../../../navigation/links/OpenLink';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { RECORD_TYPE, type RecordTypeId } from '../recordTypes';
import { RecordTile } from './RecordTile';

const ids = Object.keys(RECORD_TYPE) as RecordTypeId[];

/** The kinds of record, each with a way to its weeks. */
function RecordsList({ session, navigation }: FromAppContext<'session'> & ScreenProps<'RecordsList'>) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  return (
    <SafeScrollView {...scrollProps} style={{ backgroundColor: colors.dark }} contentContainerStyle={{ padding: 12, gap: 12 }}>
      <OpenLink forUser={session.uid} navigation={navigation} />
      {ids.map((id) => (
        <RecordTile
          key={id}
          type={RECORD_TYPE[id]}
          onPress={() => navigation.navigate('RecordsHome', { id, title: RECORD_TYPE[id].title })}
        />
      ))}
    </SafeScrollView>
  );
}

export default withAppContext(['session'])(RecordsList);
