import { StyleSheet } from 'react-native';

import { SafeScrollView } from '../../../common/components/SafeLists';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { openAdvice } from '../openAdvice';
import { AdviceList } from './AdviceList';

type Props = ScreenProps<'InstantAction'> & FromAppContext<'localAdvices' | 'remoteAdvices' | 'channels'>;

/** What somebody is advised to do now. */
const InstantAction = ({ navigation, ...sources }: Props) => (
  <SafeScrollView contentContainerStyle={styles.content}>
    <AdviceList cards={openAdvice(sources)} navigation={navigation} />
  </SafeScrollView>
);

export default withAppContext(['localAdvices', 'remoteAdvices', 'channels'])(InstantAction);

const styles = StyleSheet.create({ content: { padding: 16 } });
