/*
 * Lists the diseases in the health archive, one card each, and opens DiseaseDetail for the one
 * pressed. It passes isUpdate: true, without which that screen would treat the disease as a new
 * entry and offer no deletion. With no diseases the page has no cards.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, HeadTextV2 } from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { ListPage, RowBlock } from '../components/ListPage';

/**
 * The archive is read as it stands: this screen does not load it itself, whereas UserHealthInfo
 * does so on opening.
 */
type HealthHistoryProps = FromAppContext<'userHealthInfo'> & ScreenProps<'HealthHistory'>;

/** The diseases that a doctor has found. */
const HealthHistory = ({ userHealthInfo, navigation }: HealthHistoryProps) => (
  <ListPage navigation={navigation}>
    {userHealthInfo.diseases.map((disease) => (
      <RowBlock key={disease.term_ref}>
        <Button style={styles.card} onPress={() => navigation.navigate('DiseaseDetail', { disease, isUpdate: true })}>
          <View style={styles.texts}>
            <BodyTextV2 color="gray70">确诊疾病</BodyTextV2>
            <HeadTextV2>{disease.value}</HeadTextV2>
          </View>
          <Icon icon={IconNames.FORWARD} size={20} color="gray35" />
        </Button>
      </RowBlock>
    ))}
  </ListPage>
);

export default withAppContext(['userHealthInfo'])(HealthHistory);

/**
 * texts takes all the width left over, which keeps the arrow at the right edge.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', paddingVertical: 12 },
  texts: { flex: 1 },
});
