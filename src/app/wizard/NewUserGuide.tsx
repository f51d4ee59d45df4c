/*
 * Draws one full page with a picture, a title, a line of text and a button. A press goes straight
 * to onClose, so whoever renders the page decides what is remembered and what shows next.
 */
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { MainButton } from '../../common/components/controls/MainButton';
import { EmptyScreen } from '../../common/components/EmptyScreen';
import { SpectrumEmpty } from '../../common/img/scenes/SpectrumEmpty';

interface NewUserGuideProps {
  navigation: NavigationProp<ParamListBase>;
  onClose: () => void;
}

/** Shows the new tabs to those who have them. Its pages come later. */
export const NewUserGuide = ({ onClose }: NewUserGuideProps) => (
  <EmptyScreen picture={<SpectrumEmpty />} title="全新标签页" text="用新的方式了解自己的健康">
    <MainButton title="开始使用" style={styles.start} onPress={onClose} />
  </EmptyScreen>
);

const styles = StyleSheet.create({ start: { marginTop: 40 } });
