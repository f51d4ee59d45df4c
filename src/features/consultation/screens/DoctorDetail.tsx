/*
 * Shows the name, title, workplace and field of one doctor, taken from the entry that the route
 * carries. `readDoctor` reads that entry first, and without a usable result the screen stays an
 * empty dark ground. Otherwise the parts that can be missing fall away one by one, and the field
 * of work keeps its row.
 */
import { StyleSheet, View } from 'react-native';

import { AvatarFrame } from '../../../common/components/avatars/AvatarFrame';
import { doctorAvatar } from '../../../common/components/avatars/defaultAvatars';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { BodyTextV2, Footnote1TextV2, HeadlineTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { readDoctor } from '../convDetails';

/** What one doctor does. */
export default function DoctorDetail({ route }: ScreenProps<'DoctorDetail'>) {
  const { colors } = useTheme();
  const detail = readDoctor(route.params?.detail);
  // An object without a single key counts as no doctor, too. It is truthy, so the first test alone
  // would let it through to a page with a label and no content. The plain view keeps the dark
  // ground of the full page.
  if (!detail || !Object.keys(detail).length) return <View style={[styles.screen, { backgroundColor: colors.dark }]} />;

  // The row for `major` is drawn in each case and `Row` demands a string, hence the default.
  // `orgName` and `office` need none, as their rows are left out when they are missing.
  const { nickName, title, orgName, office, major = '', avatarPath } = detail;
  return (
    <SafeScrollView style={{ backgroundColor: colors.dark }} contentContainerStyle={styles.content}>
      <View style={styles.top}>
        <View style={styles.name}>
          <HeadlineTextV2 color="white">{nickName}</HeadlineTextV2>
          {title && (
            <View style={[styles.tag, { borderColor: colors.green }]}>
              <Footnote1TextV2 color="green">{`职称：${title}`}</Footnote1TextV2>
            </View>
          )}
        </View>
        <AvatarFrame size={48} picture={(size) => doctorAvatar(size, avatarPath)} />
      </View>
      <View style={[styles.card, { backgroundColor: colors.white10 }]}>
        {orgName && <Row name="所在机构：" text={orgName} />}
        {office && <Row name="所在科室：" text={office} />}
        <Row name="专业擅长：" text={major} />
      </View>
    </SafeScrollView>
  );
}

/**
 * The value is nested in the text of its label, so that both flow as one paragraph and a long
 * value wraps below the label, not in a column of its own. The `flex` of that text gives it the
 * width beside the dot; without it, long text could run past the edge.
 */
function Row({ name, text }: { name: string; text: string }) {
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      <View style={[styles.dot, { backgroundColor: colors.green }]} />
      <BodyTextV2 color="white75" style={styles.text}>
        {name}
        <BodyTextV2 color="white">{text}</BodyTextV2>
      </BodyTextV2>
    </View>
  );
}

/**
 * The dot is round because its radius is half its size, 3 of 6; the two have to change together.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 24, padding: 16 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  name: { flex: 1, alignItems: 'flex-start', gap: 8 },
  tag: { paddingHorizontal: 8, paddingVertical: 2, borderWidth: 1, borderRadius: 4 },
  card: { gap: 14, padding: 16, borderRadius: 12 },
  row: { flexDirection: 'row', gap: 10 },
  // In the middle of the first line, whatever its size.
  dot: { width: 6, height: 6, marginTop: 7, borderRadius: 3 },
  text: { flex: 1 },
});
