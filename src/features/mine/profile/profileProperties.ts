import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';

import { listOf, number, recordOf, text, textOrNumber, unixTime, type Read } from '../../../ground/readers';

dayjs.extend(utc);

/** The profile as the server keeps it. */
export const profileDocument = recordOf(
  {},
  {
    name: text,
    mobile: text,
    gender: text,
    /** Unix seconds of midnight UTC, so that the day is the same in every time zone. */
    birth_date: unixTime,
    height: textOrNumber,
    weight: textOrNumber,
    avatar: recordOf({}, { filename: text, download: recordOf({}, { url: text, expires: number }) }),
    tags: listOf(text),
  },
);

export type ProfileDocument = Read<typeof profileDocument>;

interface ProfileProperty {
  key: string;
  jsonKey?: keyof ProfileDocument;
  title: string;
  type: 'string' | 'enum' | 'date';
  enum?: { value: string; title: string }[];
  unit?: string;
}

export const properties: readonly ProfileProperty[] = [
  { key: 'name', title: '姓名', type: 'string' },
  { key: 'mobile', title: '手机号', type: 'string' },
  {
    key: 'gender',
    title: '性别',
    type: 'enum',
    enum: [
      { value: 'M', title: '男' },
      { value: 'F', title: '女' },
    ],
  },
  { key: 'birthDate', jsonKey: 'birth_date', title: '出生日期', type: 'date' },
  { key: 'height', title: '身高', type: 'string', unit: 'cm' },
  { key: 'weight', title: '体重', type: 'string', unit: 'kg' },
];

export const propertyOf = (key: string) => properties.find((property) => property.key === key);

export const fieldOf = (property: ProfileProperty) => property.jsonKey ?? (property.key as keyof ProfileDocument);

export function valueOf(property: ProfileProperty, profile: ProfileDocument) {
  const value = profile[fieldOf(property)] ?? null;
  return property.type === 'date' && value !== null
    ? dayjs
        .unix(value as number)
        .utc()
        .format('YYYY-MM-DD')
    : value;
}

export function textOf(property: ProfileProperty, value: unknown) {
  if (value === null) return '';
  if (property.type === 'enum') return property.enum?.find((choice) => choice.value === value)?.title ?? '';
  return String(value);
}

export const toField = (property: ProfileProperty, value: unknown) =>
  property.type === 'date' ? dayjs.utc(value as string).unix() : value;
