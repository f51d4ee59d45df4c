import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { useTheme } from '../../../common/components/theme';
import { WeekContent } from '../../../common/img/scenes/WeekContent';

/** A good thing for each day of the week. Only links lead here. */
export default function WeekScreen() {
  const { colors } = useTheme();
  return (
    <SafeScrollView style={{ backgroundColor: colors.dark }}>
      <WeekContent />
    </SafeScrollView>
  );
}
