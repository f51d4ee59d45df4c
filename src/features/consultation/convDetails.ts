import { listOf, recordOf, text, type Read, type Reader } from '../../ground/readers';

/** The content service writes some as numbers. */
const digits: Reader<string> = (value) => (typeof value === 'number' ? String(value) : text(value));

export const readDoctor = recordOf(
  {},
  {
    userId: digits,
    nickName: text,
    /** What the profession calls them. */
    title: text,
    orgName: text,
    office: text,
    /** What they know best. */
    major: text,
    avatarPath: text,
    /** "1" for those who are not shown among the doctors. */
    workMode: digits,
  },
);

export type DoctorDetail = Read<typeof readDoctor>;

export const readConvDetails = recordOf({}, { users: listOf(readDoctor), description: text });

/** Who the doctors of a conversation are. */
export type ConvDetails = Read<typeof readConvDetails>;
