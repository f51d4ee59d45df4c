/*
 * Shows a fixed picture and one line of text, and takes no props.
 */
import { EmptyScreen } from '../../common/components/EmptyScreen';
import { HomeEmpty } from '../../common/img/scenes/HomeEmpty';

const HealthTestHomeTalvenu = () => <EmptyScreen picture={<HomeEmpty />} text="您的健康动态会出现在这里" />;

export default HealthTestHomeTalvenu;
