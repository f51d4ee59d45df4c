/*
 * Greets the user by name and shows the score card on top of the coloured drawing. The score in
 * the note is turned into a level, and that level picks the backdrop as well as the ink of the
 * figure and the badge, so the three agree. The verdict in the badge comes separately, as a prop,
 * and is not derived from the level.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Avatar } from '../../../../common/components/avatars/Avatar';
import { BigerDataText, BodyTextV2, HeadlineTextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import type { UserNote } from '../../../../health_data/notes/UserNote';
import { NAVIGATION_TOP_AREA_HEIGHT } from '../../../../navigation/headerHeight';
import { elevation } from '../../../../platform/elevation';
import type { UserProfileModel } from '../../../mine/UserProfileModel';
import { levelOf, scoreOf } from './basicReport';
import { HeadDrawing, LOWER_EDGE } from './HeadDrawing';
import { levelLook } from './look';

interface ReportHeadProps {
  /**
   * Supplies the score, the level and the time; the time is left out when it is not a finite
   * number.
   */
  note: UserNote;
  /** The verdict in a word. */
  state?: string;
  /**
   * Gives the greeting its name and the avatar its picture; without a name the greeting ends after
   * the comma.
   */
  profile: UserProfileModel;
}

/** Whose report it is, and the score. */
export function ReportHead({ note, state, profile }: ReportHeadProps) {
  const { colors } = useTheme();
  // Works on the rounded score: 85.6 becomes 86 and gets level 1, 85.4 becomes 85 and gets level
  // 2. A note without a score gets level 1, while the card shows "--".
  const level = levelOf(note);
  // A colour name and not a colour: the text takes it as it is, but the badge has to look it up in
  // the theme.
  const { ink } = levelLook[level];
  return (
    <View style={styles.head}>
      <HeadDrawing level={level} />
      <View style={styles.greeting}>
        <HeadlineTextV2 accessibilityRole="header" color="white" style={styles.name}>
          {`HI,  ${profile.name ?? ''}`}
        </HeadlineTextV2>
        <Avatar profile={profile} size={36} borderWidth={2} />
      </View>
      <View style={[styles.card, elevation(3)]}>
        <View style={styles.row}>
          <Title3TextV2>你的健康分</Title3TextV2>
          {Number.isFinite(note.at) && <BodyTextV2 color="gray70">{dayjs(note.at).format('YYYY/MM/DD HH:mm:ss')}</BodyTextV2>}
        </View>
        <View style={styles.score}>
          <BigerDataText color={ink}>{scoreOf(note) ?? '--'}</BigerDataText>
          {state && (
            <View style={[styles.badge, { backgroundColor: colors[ink] }]}>
              <Title3TextV2 color="white">{state}</Title3TextV2>
            </View>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * The minimum height keeps the content below clear of the drawing, which takes no space itself. A
 * taller card, say with wrapped lines, can still stretch the head.
 */
const styles = StyleSheet.create({
  head: { minHeight: LOWER_EDGE, marginBottom: 16, paddingTop: NAVIGATION_TOP_AREA_HEIGHT, paddingHorizontal: 16 },
  greeting: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 72 },
  name: { flex: 1, minWidth: 0 },
  card: { padding: 16, borderRadius: 16, backgroundColor: 'white', gap: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', columnGap: 12 },
  score: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  badge: { paddingVertical: 2, paddingHorizontal: 10, borderRadius: 14 },
});
