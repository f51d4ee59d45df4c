import { tableOf } from '../../../../ground/tableOf';
import { guidePictures as pictures } from './guidePictures';

export interface GuideStep {
  title: string;
  text: string;
  /** SVG elements in a space of 240 × 180. */
  pic: string;
}

const testSteps = tableOf<readonly GuideStep[]>({
  start: [{ title: '准备检测', text: '请前往卫生间，准备开始尿检', pic: pictures.goToToilet }],
  urinalysis: [
    {
      title: '尿液检测',
      text: '听到“滴滴”两声后开始排尿，马桶会采集尿液；听到一声长“滴”，采集就完成了',
      pic: pictures.betweenTones,
    },
    { title: '尿液检测', text: '请尽量靠近采样口坐，可以提高采样成功率', pic: pictures.nearPort },
  ],
  ECG: [
    { title: '生物电检测', text: '双腿请充分接触座圈上的电极，保持身体和情绪平稳', pic: pictures.touchElectrodes },
    { title: '生物电检测', text: '检测时，可以在检测进度页查看实时的生物电数据', pic: pictures.watchCurve },
  ],
  end: [{ title: '检测完成', text: '检测结束后，报告会显示在App的检测页', pic: pictures.readReport }],
});

const chipSteps: readonly GuideStep[] = [
  { title: '打开仓门', text: '握住芯片仓门的把手，水平向外拉开', pic: pictures.openDoor },
  { title: '取出用尽的芯片盒', text: '按住要更换的芯片盒前端的卡扣，向上取出', pic: pictures.takeOut },
  { title: '插入新的芯片盒', text: '将新的芯片盒向下插入卡槽，直到听见“咔”的一声', pic: pictures.putIn },
  { title: '推回仓门', text: '将仓门水平推回，直到听见“咔”的一声', pic: pictures.closeDoor },
];

export type GuideType = 'TEST_GUIDE' | 'CHIP_INSERT';

/** The pages of a guide. The one to a test follows its modules, such as "urinalysis" and "ECG". */
export const guideSteps = (dataType: GuideType, modules: readonly (string | undefined)[] = []): readonly GuideStep[] =>
  dataType === 'CHIP_INSERT'
    ? chipSteps
    : ['start', ...modules, 'end'].flatMap((key) => (key && Object.hasOwn(testSteps, key) && testSteps[key]) || []);
