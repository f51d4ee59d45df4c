import { ActionSheet } from '../../../common/components/sheets/ActionSheet';
import type { Navigation, Routes } from '../../../navigation/routeTypes';
import type { RecordTypeConfig, WayToAdd } from '../RecordTypeConfig';

/** How people add a record: the first way at once, or the one that they choose. Nothing where only devices measure. */
export function waysToAdd({ howToAdd: ways = [] }: RecordTypeConfig, navigation: Navigation, form: Routes['AddRecord']) {
  const [first] = ways;
  if (!first) return undefined;

  function take(way: WayToAdd) {
    if (way.type === 'addRecord') navigation.navigate('AddRecord', form);
    else navigation.navigate('ThirdPartyDeviceTest', { deviceType: way.deviceType });
  }

  function ask() {
    const options = [...ways.map(({ title = '添加记录' }) => title), '取消'];
    const sheet = { title: '选择您要记录的方式', options, cancelButtonIndex: ways.length };
    ActionSheet.showActionSheetWithOptions(sheet, (index) => ways[index] && take(ways[index]));
  }
  const takeFirst = () => take(first);
  return { takeFirst, choose: ways.length > 1 ? ask : takeFirst };
}
