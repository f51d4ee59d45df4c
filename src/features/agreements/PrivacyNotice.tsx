/*
 * Shows the short notice of the consent dialog line by line, with gaps for empty lines, and turns
 * the titles of two agreements into links. A tap opens the Agreement route with the agreement
 * itself as params.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { FootnoteText } from '../../common/components/text/typography';
import { CONFIG } from '../../ground/requests';
import type { Navigation } from '../../navigation/routeTypes';
import { AGREEMENTS } from './agreements';

const [terms, policy] = AGREEMENTS;

const notice = `
1. 为了生成您的健康报告和建议，澜栖需要保存您的检测结果，以及您填写的个人资料。它们只用来为您提供服务，不会出售给任何人。

2. 《澜栖APP使用协议》和《澜栖APP隐私政策》写明了：
（1）我们收集哪些信息、为什么需要它们、怎样保护它们；
（2）您怎样查看、更正和删除自己的信息，怎样注销账号。

有疑问，请拨打客服电话 ${CONFIG.customer_service_number}。

请先阅读以上两份协议，再决定是否同意。点击“同意”，表示您接受这两份协议的全部内容。
`;

/**
 * The group in the pattern makes split keep the titles at which it cuts: with a title T, the line
 * aTb gives a, T and b. Without the group the titles would vanish from the text.
 */
const titles = new RegExp(`(${terms.title}|${policy.title})`);

/** What people agree to, in short. The agreements that it names open at a tap. */
export const PrivacyNotice = () =>
  notice
    .trim()
    .split('\n')
    .map((line, index) => (line ? <Line key={index} text={line} /> : <View key={index} style={styles.gap} />));

function Line({ text }: { text: string }) {
  const navigation = useNavigation<Navigation>();
  return (
    <FootnoteText color="gray50">
      {text.split(titles).map((part) => {
        const agreement = AGREEMENTS.find(({ title }) => title === part);
        // Plain text around the titles, also the empty pieces that split leaves when a title
        // begins or ends a line.
        if (!agreement) return part;
        return (
          <FootnoteText
            key={part}
            accessibilityRole="link"
            color="#1CAE8199"
            onPress={() => navigation.navigate('Agreement', agreement)}
          >
            {part}
          </FootnoteText>
        );
      })}
    </FootnoteText>
  );
}

const styles = StyleSheet.create({ gap: { height: 20 } });
