import { IconNames } from '../../../common/components/icons/Icon';
import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { DetailCard } from '../details/DetailCard';
import { DetailHead } from '../details/DetailHead';
import { DetailPage } from '../details/DetailPage';
import { Hint } from '../details/Hint';
import { NoData } from '../details/NoData';
import { HealthTips } from '../details/surroundings/HealthTips';
import { SurroundingsValue } from '../details/surroundings/SurroundingsValue';
import { WeatherTrend } from '../details/surroundings/WeatherTrend';
import { readSpectrumItem } from '../spectrumData';

const ADVICE = '建议您打开或检查手机定位功能';
const nothing = <NoData text="暂时无法获取环境数据" advice={ADVICE} />;

/** One value of the person's surroundings, and the weather to come. */
export default function EnvironmentDetail({ navigation, route: { params } }: ScreenProps<'EnvironmentDetail'>) {
  const item = readSpectrumItem(params?.data);
  if (!item) return <NothingToShow />;
  const { name, level, tip, daily = [], index = [] } = item;
  return (
    <DetailPage navigation={navigation} level={level}>
      <DetailCard>
        <DetailHead tag="天气" icon={IconNames.WEATHER_ENVIRONMENT} level={level} name={name}>
          <SurroundingsValue {...item} />
          <Hint text={tip || ADVICE} />
        </DetailHead>
      </DetailCard>
      <DetailCard title="天气趋势">{daily.length ? <WeatherTrend days={daily} /> : nothing}</DetailCard>
      <DetailCard title="健康小贴士">{index.length ? <HealthTips tips={index} /> : nothing}</DetailCard>
    </DetailPage>
  );
}
