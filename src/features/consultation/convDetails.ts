import { anyId, listOf, recordOf, text, type Read } from '../../ground/readers';

export const readDoctor = recordOf(
  {},
  {
    userId: anyId,
    nickName: text,
    /** What the profession calls them. */
    title: text,
    orgName: text,
    office: text,
    /** What they know best. */
    major: text,
    avatarPath: text,
    /** "1" for those who are not shown among the doctors. */
    workMode: anyId,
  },
);

export type DoctorDetail = Read<typeof readDoctor>;

export const readConvDetails = recordOf({}, { users: listOf(readDoctor), description: text });

/** Who the doctors of a conversation are. */
export type ConvDetails = Read<typeof readConvDetails>;
