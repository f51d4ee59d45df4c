import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Dialog } from '../../common/components/dialogs/Dialog';
import { FormDialog } from '../../common/components/dialogs/FormDialog';
import { NoticeModal } from '../../common/components/dialogs/NoticeModal';
import { PromptBox } from '../../common/components/dialogs/PromptBox';
import { IconNames } from '../../common/components/icons/Icon';
import { ActionSheet } from '../../common/components/sheets/ActionSheet';
import { askChoice } from '../../common/components/sheets/askChoice';
import type { Choice } from '../../common/components/sheets/ChoiceSheet';
import { CustomActionSheet } from '../../common/components/sheets/CustomActionSheet';
import { SlidableModal } from '../../common/components/sheets/SlidableModal';
import { BodyText, Title2Text } from '../../common/components/text/typography';
import { ExampleButton } from './ExampleButton';
import type { ExamplesProps } from './examples';

type Open = 'slidable' | 'notice' | 'custom' | 'prompt';

export function SheetExamples({ hud }: ExamplesProps) {
  const [open, setOpen] = useState<Open>();
  const close = () => setOpen(undefined);
  const tell = (answer: unknown) => hud.current?.show({ title: `回答：${JSON.stringify(answer) ?? '无'}` });

  return (
    <>
      <ExampleButton title="滑动面板" onPress={() => setOpen('slidable')} />
      <ExampleButton title="选择" onPress={() => void askChoice(start).then(tell)} />
      <ExampleButton title="图片选择" onPress={() => void askChoice(feeling).then(tell)} />
      <ExampleButton title="操作列表" onPress={() => ActionSheet.showActionSheetWithOptions(avatar, tell)} />
      <ExampleButton title="表单" onPress={() => void FormDialog.show(device)?.then(tell)} />
      <ExampleButton title="说明" onPress={() => setOpen('notice')} />
      <ExampleButton title="底部内容" onPress={() => setOpen('custom')} />
      <ExampleButton title="提示" onPress={() => setOpen('prompt')} />
      <ExampleButton title="提问" onPress={() => void Dialog.confirm({ title: '删除此设备？' }).then(tell)} />

      <SlidableModal visible={open === 'slidable'} onClose={close}>
        <View style={styles.sheet}>
          <Title2Text>今天的饮水</Title2Text>
          <BodyText color="gray70" style={styles.text}>
            向下拖动上方的横条即可关闭
          </BodyText>
        </View>
      </SlidableModal>
      <NoticeModal isVisible={open === 'notice'} componentStyle={styles.notice} onClose={close}>
        <BodyText>马桶需要连接到家中的无线网络。请确认路由器已打开，并让手机靠近马桶。</BodyText>
      </NoticeModal>
      {open === 'prompt' && (
        <PromptBox isVisible componentStyle={styles.prompt} onClose={close}>
          <BodyText color="white">验证码错误</BodyText>
        </PromptBox>
      )}
      <CustomActionSheet visible={open === 'custom'}>
        <View style={styles.custom}>
          <ExampleButton title="完成" onPress={close} />
        </View>
      </CustomActionSheet>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { height: 320, alignItems: 'center', padding: 16 },
  text: { marginTop: 12 },
  centred: { textAlign: 'center' },
  notice: { width: 300, padding: 24, paddingBottom: 8, backgroundColor: 'white' },
  prompt: { padding: 24, backgroundColor: 'rgba(0,0,0,0.7)' },
  custom: { alignItems: 'center', padding: 32, borderTopLeftRadius: 16, borderTopRightRadius: 16, backgroundColor: 'white' },
});

const start: Choice = {
  title: '确定启动检测？',
  type: 'confirm',
  children: (
    <BodyText color="gray70" style={styles.centred}>
      请在如厕前启动，约 3 分钟后可查看结果
    </BodyText>
  ),
  alertButtons: [
    { key: 'positive', text: '启动' },
    { key: 'negative', text: '取消' },
  ],
};

const feeling: Choice = {
  title: '昨晚睡得好吗？',
  cancelable: true,
  alertButtons: [
    { key: 'positive', text: '好', pic: IconNames.HAPPY },
    { key: 'ambiguity', text: '一般', pic: IconNames.PITY },
    { key: 'negative', text: '不好', pic: IconNames.SAD },
  ],
};

const avatar = { title: '请选择头像上传方式', options: ['拍照', '从手机相册选择', '取消'], cancelButtonIndex: 2 };

const device = {
  title: '添加设备',
  message: '名称会显示在首页',
  form: [
    { key: 'name', title: '名称', placeholder: '例如：主卧' },
    { key: 'place', title: '位置', placeholder: '选填' },
  ],
};
