import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { show } from '../../../common/components/dialogs/toast';
import { useHasLeft } from '../../../common/components/hooks/useHasLeft';
import { IconNames } from '../../../common/components/icons/Icon';
import { PullToRefresh } from '../../../common/components/lists/PullToRefresh';
import { SafeSectionList } from '../../../common/components/lists/SafeLists';
import { callNumber } from '../../../common/components/phone/callNumber';
import { BodyTextV2 } from '../../../common/components/text/typography';
import { CONFIG } from '../../../ground/requests';
import { ensureManager } from '../../../health_data/ensureManager';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { ArticesDataAdapter } from '../../documents/ArticesDataAdapter';
import type { ArticleRecord } from '../../documents/ArticleRecord';
import { withToilet, type ToiletScreenProps } from '../components/withToilet';
import { articleSections, HELP_ARTICLE_CATEGORIES } from '../helpArticles';
import { DeviceSettingRow, ThinLine } from '../shared/DeviceSettingRow';
import type { ToiletDevice } from '../ToiletDevice';

/** What there is to read about a toilet of this model, and whom to call. */
function HelpAndDeviceInstructor({ device, navigation }: ToiletScreenProps<'HelpAndDeviceInstructor'>) {
  const scrollProps = useHeaderScroll(navigation);
  const { articles, refreshing, load } = useArticles(device);
  const { brandServiceTel } = device;

  const open = ({ id }: ArticleRecord) =>
    navigation.navigate('FeaturedContentShow', { uri: `${CONFIG.api_endpoint}/sites/article?${id}`, withoutShare: true });

  return (
    <SafeSectionList
      {...scrollProps}
      sections={articleSections(articles)}
      keyExtractor={({ id }) => id}
      stickySectionHeadersEnabled={false}
      refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={() => void load()} />}
      renderSectionHeader={({ section }) => (
        <BodyTextV2 accessibilityRole="header" color="gray70" style={styles.section}>
          {section.title}
        </BodyTextV2>
      )}
      renderItem={({ item }) => <DeviceSettingRow title={item.title ?? ''} icon={IconNames.FORWARD} onPress={() => open(item)} />}
      ItemSeparatorComponent={ThinLine}
      ListFooterComponent={
        <View style={styles.section}>
          <ThinLine />
          <DeviceSettingRow title="客服电话" onPress={() => void callNumber(brandServiceTel)}>
            <BodyTextV2 color="#6AB2EF">{brandServiceTel}</BodyTextV2>
          </DeviceSettingRow>
        </View>
      }
      contentContainerStyle={styles.list}
    />
  );
}

export default withToilet(ensureManager(HelpAndDeviceInstructor));

function useArticles({ session, model }: ToiletDevice) {
  const [adapter] = useState(
    () => new ArticesDataAdapter(session, { category: HELP_ARTICLE_CATEGORIES.map(({ id }) => id).join(',') }),
  );
  const [articles, setArticles] = useState<ArticleRecord[]>([]);
  const [refreshing, setRefreshing] = useState(false);
  const hasLeft = useHasLeft();

  const load = useCallback(async () => {
    setRefreshing(true);
    try {
      setArticles(await adapter.query({ tags: [model?.split('-').at(-1) ?? ''] }));
    } catch (error) {
      console.warn('Cannot load the help articles', error);
      if (!hasLeft()) show('获取数据失败');
    }
    setRefreshing(false);
  }, [adapter, model, hasLeft]);

  useEffect(() => void load(), [load]);

  return { articles, refreshing, load };
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 24 },
  section: { marginTop: 24, marginBottom: 4 },
});
