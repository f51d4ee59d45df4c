import { StyleSheet } from 'react-native';

import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { openAdvice } from '../openAdvice';
import { AdviceList } from './AdviceList';

interface Props extends ScreenProps<'InstantAction'>, FromAppContext<'localAdvices' | 'remoteAdvices' | 'channels'> {
  /** Whether to invite people to a journey, too. The route does not. */
  flag?: boolean;
}

/** What somebody is advised to do now. */
const InstantAction = ({ navigation, flag, ...sources }: Props) => (
  <SafeScrollView contentContainerStyle={styles.content}>
    <AdviceList cards={openAdvice(sources, { withNewJourney: flag })} navigation={navigation} />
  </SafeScrollView>
);

export default withAppContext(['localAdvices', 'remoteAdvices', 'channels'])(InstantAction);

const styles = StyleSheet.create({ content: { padding: 16 } });
