/*
 * Warns what deleting an account costs and leads on to the screen that asks for a code. Nothing is
 * deleted here: the button only navigates to VeriCancelAccount, and going back leaves the account
 * as it was.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { MainButton } from '../../../common/components/controls/MainButton';
import { HeadlineTextV2, HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { ScreenProps } from '../../../navigation/routeTypes';

/**
 * The titles also serve as React keys, so no two entries may share one.
 */
const consequences = [
  { title: '永久注销，无法登录', text: '注销账号是不可恢复的操作，账号一旦注销，您将无法登录' },
  { title: '所有数据将无法找回', text: '注销账号后您在澜栖App上的检测报告，数据，订单等所有数据都将无法找回' },
];

/** Says what will be gone, before anything is. */
export default function CancelAccount({ navigation }: ScreenProps<'CancelAccount'>) {
  const { colors } = useTheme();
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <HeadlineTextV2>注销账号风险提示</HeadlineTextV2>
      {consequences.map(({ title, text }) => (
        <View key={title}>
          <View style={styles.title}>
            <View style={[styles.dot, { backgroundColor: colors.red }]} />
            <Title2TextV2 style={styles.text}>{title}</Title2TextV2>
          </View>
          <HeadTextV2 color="gray70">{text}</HeadTextV2>
        </View>
      ))}
      <View style={styles.foot}>
        <MainButton title="注销账号" onPress={() => navigation.navigate('VeriCancelAccount')} />
      </View>
    </ScrollView>
  );
}

/**
 * content grows to at least the height of the screen, and foot takes what the warnings leave over,
 * which puts the button at the bottom. When the text is longer than the screen, the button follows
 * it and scrolls along.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, gap: 24, padding: 24 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 4 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  text: { flexShrink: 1 },
  foot: { flexGrow: 1, justifyContent: 'flex-end' },
});
