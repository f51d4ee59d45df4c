import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { useSecondTap } from '../../../common/components/hooks/useSecondTap';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { goWx } from '../../../common/components/phone/goWx';
import { HeadTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { CONFIG } from '../../../ground/requests';
import type { WizardPageProps } from '../wizardPages';
import { BlackButton } from './BlackButton';
import { CoverPage } from './CoverPage';

const BRAND_WORDS = ['Tend', 'All', 'Life,', 'Value', 'Every', 'Now'];

/** The profile is complete: on to a toilet, or into the app. */
export function DonePage({ goBack, register, dismiss }: WizardPageProps) {
  const isSecondTap = useSecondTap(); // on "下一步", which lay where the last button is
  return (
    <CoverPage
      title="恭喜您，注册完成"
      onBack={goBack}
      footer={
        <>
          <BlackButton title="绑定设备" onPress={register} />
          <BlackButton outlined title="进入APP" style={styles.enter} onPress={() => isSecondTap() || dismiss()} />
        </>
      }
    >
      <View style={styles.words}>
        {BRAND_WORDS.map((word) => (
          <Title3TextV2 key={word} style={styles.word}>
            <Title3TextV2 color="main">{word.slice(0, 1)}</Title3TextV2>
            <Title3TextV2 color="gray50">{word.slice(1)}</Title3TextV2>
          </Title3TextV2>
        ))}
      </View>
      <HeadTextV2>
        意为对健康的感知和对生命质量的优化。
        我们希望通过将生物检测、物联网、人工智能技术与医学相结合，让疾病预防和健康管理变得个性、变得高效，让生命得到精准呵护。
      </HeadTextV2>
      <Button accessibilityRole="link" style={styles.more} onPress={() => void goWx(CONFIG.wx_official_site)}>
        <HeadTextV2 color="main">了解更多</HeadTextV2>
        <Icon icon={IconNames.FORWARD} size={18} color="main" />
      </Button>
    </CoverPage>
  );
}

const styles = StyleSheet.create({
  words: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 20, marginBottom: 12 },
  word: { marginRight: 6 },
  more: { flexDirection: 'row', alignSelf: 'flex-start', minHeight: 48, marginTop: 8 },
  enter: { marginTop: 12 },
});
