import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { BodyTextV2, Footnote1TextV2, Title1TextV2 } from '../../../../common/components/text/typography';
import type { Navigation } from '../../../../navigation/routeTypes';
import { Drawing } from '../../../../platform/views/Drawing';
import type { ToiletDevice } from '../../../toilets/ToiletDevice';
import type { UrineTestItem } from '../../../toilets/toiletRecords';
import { reportStyleOf } from '../../testReportTypes';
import { urinalysisModule } from '../urinalysisModule';

interface TestItemOptionCardProps {
  item: UrineTestItem;
  categories: ToiletDevice['dipstickCategories'];
  isAvailable: boolean;
  onPress: () => void;
  navigation: Navigation;
}

/** A test to choose: how long it takes, for whom it is, and what it uses up. */
export function TestItemOptionCard({ item, categories, isAvailable, onPress, navigation }: TestItemOptionCardProps) {
  const { id, name = '', subtitle, duration = 0, for_people: people, report_type: type } = item;
  const { bgColor, basicBgPic } = reportStyleOf(type);
  const module = urinalysisModule(item);
  const chip = module ? (categories.find(({ id }) => id === module.type)?.name ?? '--') : '无需耗材';
  // In a browser a disabled button would take the help with it.
  const content = (
    <>
      <View style={styles.head}>
        <View style={styles.texts}>
          <View style={styles.name}>
            <Title1TextV2 color="white" style={styles.text}>
              {name}
            </Title1TextV2>
            {id && (
              <Button
                accessibilityLabel={`${name}介绍`}
                style={styles.help}
                onPress={() => navigation.navigate('TestItemIntro', { id, name })}
              >
                <Icon icon={IconNames.QUESTION} size={17} color="white" />
              </Button>
            )}
          </View>
          {subtitle && <BodyTextV2 color="white">{subtitle}</BodyTextV2>}
        </View>
        <View style={styles.duration}>
          <Footnote1TextV2 color="white">{`约${Math.round(duration / 60)}分钟`}</Footnote1TextV2>
        </View>
      </View>
      <View style={styles.line} />
      <View style={styles.facts}>
        <Footnote1TextV2 color="white">适用人群：{people}</Footnote1TextV2>
        <Footnote1TextV2 color="white">耗材：{chip}</Footnote1TextV2>
      </View>
    </>
  );
  return (
    <View style={[styles.card, { backgroundColor: bgColor }, !isAvailable && styles.pale]}>
      <View style={type === 'ECGReport' ? styles.largePicture : styles.picture}>
        <Drawing {...basicBgPic} color="white" />
      </View>
      {isAvailable ? (
        <Button style={styles.body} onPress={onPress}>
          {content}
        </Button>
      ) : (
        <View style={styles.body}>{content}</View>
      )}
    </View>
  );
}

const corner = { position: 'absolute', right: 0, bottom: 0, opacity: 0.3 } as const;

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: 16 },
  pale: { opacity: 0.6 },
  picture: { ...corner, width: 80, height: 90 },
  largePicture: { ...corner, width: 160, height: 170 },
  body: { alignItems: 'stretch', padding: 16 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  texts: { flex: 1, gap: 4 },
  name: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
  duration: { paddingVertical: 2, paddingHorizontal: 8, borderWidth: 1, borderColor: '#FFFFFFB3', borderRadius: 12 },
  line: { height: StyleSheet.hairlineWidth, marginVertical: 12, backgroundColor: '#FFFFFF80' },
  facts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 16, rowGap: 4 },
  // A finger finds more than the icon.
  help: { width: 44, height: 44, margin: -8 },
});
