import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { EmptyBox, FailedBox } from '../../../common/components/placeholders/EmptyBox';
import { LoadingView } from '../../../common/components/placeholders/LoadingView';
import { Title3TextV2 } from '../../../common/components/text/typography';
import type { HealthDataManager } from '../../../health_data/HealthDataManager';
import type { Navigation } from '../../../navigation/routeTypes';
import { PanelHeading } from '../../home/shared/PanelHeading';
import type { AttentionCategory, HealthAttentionDataManager } from '../../spectrum/HealthAttentionDataManager';
import { AttentionCardList } from './AttentionCardList';

const tabs: { id: AttentionCategory; name: string }[] = [
  { id: 'risks', name: '风险' },
  { id: 'facts', name: '指标' },
];

interface AttentionDataPanelProps {
  healthAttentionDataManager: HealthAttentionDataManager;
  healthDataManager: HealthDataManager;
  /** Whose items they are, unless they are the person's own. */
  relative?: string;
}

/** What somebody of the family keeps an eye on. */
export const AttentionDataPanel = observer(function AttentionDataPanel(props: AttentionDataPanelProps) {
  const navigation = useNavigation<Navigation>();
  const { relative } = props;
  return (
    <View>
      <PanelHeading
        title={relative === undefined ? '关注数据' : `关注数据(${relative})`}
        onMore={() => navigation.navigate('AppTab#HealthLine')}
      />
      <Content {...props} />
    </View>
  );
});

const Content = observer(function Content({ healthAttentionDataManager, healthDataManager, relative }: AttentionDataPanelProps) {
  const [selected, setSelected] = useState(tabs[0]!);
  const { state, attentionData } = healthAttentionDataManager;
  if (state === 'loading') return <LoadingView bgColor="dark" style={styles.loading} />;
  if (state === 'failed') return <FailedBox onRetry={healthAttentionDataManager.getAttentionFacts} />;
  if (!tabs.some(({ id }) => attentionData[id]?.length)) return <EmptyBox text="暂无关注数据" />;

  const items = attentionData[selected.id] ?? [];
  return (
    <>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {tabs.map((tab) => (
          <Pressable
            key={tab.id}
            accessibilityRole="tab"
            aria-selected={tab === selected}
            style={[styles.tab, tab !== selected && styles.unselected]}
            onPress={() => setSelected(tab)}
          >
            <Title3TextV2 color="white">{tab.name}</Title3TextV2>
            <View style={[styles.bar, tab !== selected && styles.noBar]} />
          </Pressable>
        ))}
      </View>
      {items.length ? (
        <AttentionCardList data={items} id={selected.id} isOwn={relative === undefined} healthDataManager={healthDataManager} />
      ) : (
        <EmptyBox text={`暂无关注${selected.name}`} />
      )}
    </>
  );
});

const styles = StyleSheet.create({
  loading: { minHeight: 160 },
  tabs: { flexDirection: 'row', gap: 24, marginBottom: 8 },
  tab: { alignItems: 'center', gap: 4, minWidth: 44, paddingVertical: 8 },
  unselected: { opacity: 0.5 },
  bar: { width: 18, height: 2, borderRadius: 1, backgroundColor: 'white' },
  noBar: { opacity: 0 },
});
