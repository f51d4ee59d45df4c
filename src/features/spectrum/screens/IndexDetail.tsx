import { IconNames } from '../../../common/components/icons/Icon';
import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { useTheme } from '../../../common/components/theme';
import { anyId } from '../../../ground/readers';
import { readCollector, type ChartCollector } from '../../../health_data/charts/chartCollector';
import { LabTestTerm } from '../../../health_data/ontology/LabTestTerm';
import type { Navigation, ScreenProps } from '../../../navigation/routeTypes';
import { indexArticles } from '../../urinalysis/results/shared/indexArticles';
import { DetailCard } from '../details/DetailCard';
import { DetailHead } from '../details/DetailHead';
import { DetailPage } from '../details/DetailPage';
import { Hint } from '../details/Hint';
import { IndexArticle } from '../details/index/IndexArticle';
import { IndexData } from '../details/index/IndexData';
import { IndexValue } from '../details/index/IndexValue';
import { NoData } from '../details/NoData';
import { readSpectrumItem, type SpectrumItem } from '../spectrumData';

/** One measured index of the spectrum. A link can bring any JSON in the place of its parameters. */
export default function IndexDetail({ navigation, route: { params = {} } }: ScreenProps<'IndexDetail'>) {
  const item = readSpectrumItem(params.ele);
  if (!item) return <NothingToShow />;
  const term = params.term instanceof LabTestTerm ? params.term : undefined;
  const recordId = anyId(params.recordId);
  const collector = readCollector(params.collector);
  // Asked for another value, an open page begins anew.
  return <IndexPage key={`${item.id} ${recordId}`} {...{ navigation, item, term, recordId, collector }} />;
}

interface IndexPageProps {
  navigation: Navigation;
  item: SpectrumItem;
  /** Missing without a newest value of the index. */
  term?: LabTestTerm;
  /** The result that holds that value. */
  recordId?: string;
  collector: ChartCollector;
}

function IndexPage({ navigation, item, term, recordId, collector }: IndexPageProps) {
  const { bigText } = useTheme();
  const { id, name = '', level, fact_type } = item;
  const article = indexArticles[id];
  return (
    <DetailPage navigation={navigation} level={level}>
      <DetailCard>
        <DetailHead tag={fact_type === 'ecg' ? '生物电' : '尿液'} icon={IconNames.INDEX_DATA} {...{ level, name, id }}>
          <IndexValue item={item} term={term} />
          <Hint text={`请多留意指标状态变化${bigText ? '' : '，保持健康状态'}。`} />
        </DetailHead>
      </DetailCard>
      <DetailCard title="指标数据">
        {term ? (
          <IndexData {...{ navigation, term, collector, recordId }} />
        ) : (
          <NoData text="暂时无法获取指标数据" advice="建议您进行检测获得相关数据" />
        )}
      </DetailCard>
      {article && (
        <DetailCard title="推荐阅读">
          <IndexArticle {...{ navigation, name, article }} />
        </DetailCard>
      )}
    </DetailPage>
  );
}
