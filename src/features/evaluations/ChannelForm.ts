import { listOf, number, recordOf, text, type Read } from '../../ground/readers';

export const readFormAdvice = recordOf(
  { content: recordOf({}, { type: text, name: text, controls: listOf(recordOf({}, {})) }) },
  /** Unix seconds. */
  { advise_time: number },
);

/** Something that the server asks, or shows, in one of its channels. */
export class ChannelForm {
  constructor(readonly advice: Read<typeof readFormAdvice>) {}

  get type() {
    return this.advice.content.type;
  }

  get name() {
    return this.advice.content.name;
  }

  /** What it consists of. Each type of form has controls of its own. */
  get controls(): readonly object[] {
    return this.advice.content.controls ?? [];
  }

  get advise_time() {
    return this.advice.advise_time ?? 0;
  }
}
