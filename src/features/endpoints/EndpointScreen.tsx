import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { AppSpace } from '../../app/AppSpace';
import { Button } from '../../common/components/controls/Button';
import { useBottomEdge } from '../../common/components/edges/bottomEdge';
import { SwipeRow } from '../../common/components/gestures/SwipeRow';
import { Icon, IconNames } from '../../common/components/icons/Icon';
import { BodyInput, BodyText, Title1Text, Title3Text } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import { phone } from '../../platform/phone';
import { ModalLayer } from '../../platform/views/ModalLayer';
import { isWebAddress } from '../../platform/webAddress';
import type { EndpointManager } from './EndpointManager';

interface EndpointScreenProps {
  appSpace: AppSpace;
  onClose: () => void;
}

/** Lets a tester choose the server that the app talks to. */
const EndpointScreen = observer(function EndpointScreen({ appSpace, onClose }: EndpointScreenProps) {
  const { colors } = useTheme();
  const { top } = useSafeAreaInsets();
  const edge = useBottomEdge();
  const [text, setText] = useState('');
  const { endpointManager } = appSpace;

  /** No account's token may reach a server that somebody has just named. */
  async function change(makeChange: () => void) {
    await Promise.all(appSpace.userSpaces.map((userSpace) => userSpace.exit()));
    makeChange();
  }

  function choose(endpoint: string) {
    if (endpoint !== endpointManager.currentEp) void change(() => endpointManager.setCurrent(endpoint));
  }

  function add() {
    const endpoint = text.trim();
    if (endpoint && !isWebAddress(endpoint)) return phone.toast.show('地址须以 http:// 或 https:// 开头');
    if (endpointManager.isKnown(endpoint)) choose(endpoint);
    else if (endpoint) void change(() => endpointManager.add(endpoint));
    setText('');
  }

  return (
    <ModalLayer visible animationType="slide" onRequestClose={() => console.log('Endpoint Screen has been closed.')}>
      <ScrollView
        style={styles.screen}
        contentContainerStyle={{ paddingTop: top, paddingBottom: edge }}
        keyboardShouldPersistTaps="handled"
      >
        <Button accessibilityLabel="关闭" style={styles.close} onPress={onClose}>
          <Icon icon={IconNames.CLOSE} />
        </Button>
        <View style={styles.part}>
          <Title1Text accessibilityRole="header">添加</Title1Text>
          <BodyInput
            value={text}
            onChangeText={setText}
            onSubmitEditing={add}
            placeholder="请输入新的Endpoint"
            inputMode="url"
            autoCapitalize="none"
            autoCorrect={false}
            style={[styles.field, { borderColor: colors.lineGray }]}
          />
          <Button style={[styles.add, { backgroundColor: colors.main }]} onPress={add}>
            <Title3Text color="white">添加</Title3Text>
          </Button>
          <Title1Text accessibilityRole="header" style={styles.choose}>
            选择
          </Title1Text>
        </View>
        {[endpointManager.defaultEp, ...endpointManager.endpoints].map((endpoint) => (
          <EndpointRow key={endpoint} endpoint={endpoint} endpointManager={endpointManager} onPress={() => choose(endpoint)} />
        ))}
        <Line />
      </ScrollView>
    </ModalLayer>
  );
});

export default EndpointScreen;

const EndpointRow = observer(function EndpointRow({
  endpoint,
  endpointManager,
  onPress,
}: {
  endpoint: string;
  endpointManager: EndpointManager;
  onPress: () => void;
}) {
  const { colors } = useTheme();
  const isDefault = endpoint === endpointManager.defaultEp;
  const isCurrent = endpoint === endpointManager.currentEp;
  const remove = (
    <Button style={[styles.remove, { backgroundColor: colors.danger }]} onPress={() => endpointManager.remove(endpoint)}>
      <Title3Text color="white">删除</Title3Text>
    </Button>
  );

  return (
    <>
      <Line />
      <SwipeRow right={!isDefault && !isCurrent && remove} isChosen={isCurrent} onPress={onPress}>
        <View style={[styles.row, { backgroundColor: isCurrent ? colors.main : colors.white }]}>
          <BodyText color={isCurrent ? 'white' : 'gray70'} style={{ fontWeight: isCurrent ? '600' : '500' }}>
            {endpoint}
            {isDefault && '(默认)'}
          </BodyText>
        </View>
      </SwipeRow>
    </>
  );
});

function Line() {
  const { colors, spacings } = useTheme();
  return <View style={{ height: spacings.thinLineWidth, backgroundColor: colors.lineGray }} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  close: { alignSelf: 'flex-start', width: 56, height: 56 },
  part: { paddingHorizontal: 16 },
  field: { height: 52, marginTop: 12, paddingHorizontal: 16, borderWidth: 1, borderRadius: 12 },
  add: { height: 52, marginTop: 12, borderRadius: 26 },
  choose: { marginTop: 32, marginBottom: 12 },
  row: { minHeight: 56, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 12 },
  remove: { width: 80 },
});
