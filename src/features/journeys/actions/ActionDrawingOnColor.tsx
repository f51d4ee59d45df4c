import { moved } from '../../../common/img/moved';
import { Drawing } from '../../../platform/views/Drawing';
import { actionDrawings, type ActionDrawing } from '../../calendar/shared/looks/actionDrawings';

/** The drawing of an action without a ground of its own, since white words can run over it. */
export default function ActionDrawingOnColor({ name }: { name: ActionDrawing }) {
  const { main, companions } = actionDrawings[name];
  const [right, left] = companions;
  const body = `<g fill="#fff"><circle cx="120" cy="90" r="84" fill-opacity=".14"/>
<circle cx="120" cy="90" r="64" fill-opacity=".3"/></g>
${moved(72, 40, 3, main.body)}${moved(172, 98, 1.3, right.body)}${left ? moved(32, 34, 1.1, left.body) : ''}`;
  return <Drawing viewBox="0 0 240 180" body={body} />;
}
