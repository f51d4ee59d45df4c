import { EmptyScreen } from '../../../common/components/EmptyScreen';
import { CalendarEmpty } from '../../../common/img/scenes/CalendarEmpty';

const CalendarTab = () => <EmptyScreen dark picture={<CalendarEmpty />} text="每天的健康计划会出现在这里" />;

export default CalendarTab;
