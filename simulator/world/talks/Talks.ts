import { randomUUID } from 'node:crypto';

import { clock } from '../../clock';
import { collection, done, Refusal, resource } from '../../server/answers';
import { anyone, signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { Account } from '../Accounts';
import type { World } from '../World';
import { demoFamilyTalk, demoTalk, type Line } from './demoTalks';
import { answerTo, doctors, fileOf, isDoctor, TEAM } from './doctors';

interface ChatMessage {
  id: string;
  convid: string;
  type: string;
  content: Record<string, unknown>;
  from: string;
  /** Unix seconds, as the next. */
  create_time: number;
  server_timestamp: number;
  account_type?: 'doctor';
}

interface Conversation {
  convid: string;
  type: 'consult_conversation' | 'family_conversation';
  name: string;
  members: readonly string[];
  /** Oldest first. */
  messages: ChatMessage[];
  unread: Map<string, number>;
}

const BASE = '/api/health_center';
const CONVERSATIONS = `${BASE}/users/:uid/conversations` as const;
const EVENTS = '/users/:uid/message_data_events';

const ANSWER_MS = 4000;
const REPORT_NOTICE = 'family_share_result_data';

export const consultationOf = (uid: string) => `${uid}_consult_conversation_common_consult`;

/** What people, doctors and relatives write to each other. Every member hears of each message. */
export class Talks implements World {
  /** Leaves the questions without an answer. */
  areDoctorsSilent = false;

  private readonly all = new Map<string, Conversation>();
  private readonly answering = new Map<string, NodeJS.Timeout>();

  readonly routes = [
    signedIn(`PUT ${CONVERSATIONS}`, ({ account }) => {
      this.openConsultation(account.uid);
      return done;
    }),

    signedIn(`GET ${CONVERSATIONS}/:convid/messages`, ({ account, params, query }) => {
      return collection(pageOf(this.find(params.convid, account.uid).messages.filter(isFor(account.uid)), query));
    }),

    signedIn(`POST ${CONVERSATIONS}/:convid/messages`, ({ account, params, body: { id, type, content, create_time } }) => {
      const conversation = this.find(params.convid, account.uid);
      if (typeof id !== 'string' || typeof type !== 'string' || !(content instanceof Object)) {
        throw new Refusal(400, 'InvalidParameter', 'A message needs an id, a type and a content');
      }
      if (conversation.messages.some((message) => message.id === id)) return done;
      this.add(conversation, { id, type, content: { ...content }, from: account.uid, create_time: Number(create_time) });
      this.answerSoon(conversation);
      return done;
    }),

    signedIn(`GET ${BASE}/messages/signed_url`, ({ account, query, headers }) => {
      this.find(query.convid ?? '', account.uid);
      return resource(this.simulator.storage.addressFor(query, headers.host));
    }),

    signedIn(`GET ${BASE}/messages/:id/result_data`, ({ account, params }) => {
      const messages = this.of(account.uid).flatMap((conversation) => conversation.messages);
      const message = messages.find(({ id, type }) => id === params.id && type === 'result_data');
      if (!message) throw new Refusal(404, 'NotFound', `There is no result in the message ${params.id}`);
      return resource(this.simulator.healthData.find({ uid: message.from }, String(message.content.id)));
    }),

    signedIn('POST /cms/app/team/member', ({ body: { memberIds, teamID } }) => {
      if (!Array.isArray(memberIds)) throw new Refusal(400, 'InvalidParameter', 'Expected the members');
      const users = doctors.filter(({ userId }) => memberIds.includes(userId));
      return resource({ users, description: teamID === TEAM.id && users.length ? TEAM.description : '' });
    }),

    // From the phone page, where somebody plays a doctor or a relative.
    anyone('POST /simulator/chat_messages', ({ body: { convid, from, type, text } }) => {
      const writer = String(from);
      if (type === 'image') this.sendPicture(String(convid), writer);
      else if (type === 'file') this.sendPdf(String(convid), writer);
      else this.write(String(convid), writer, { text: String(text) });
      return done;
    }),
  ];

  constructor(private readonly simulator: Simulator) {
    simulator.sockets.serve(
      EVENTS,
      (socket, { uid }) => {
        const entries = this.of(uid).map((conversation) => this.entryOf(conversation, uid));
        socket.send('convs_init', entries);
      },
      ({ n, d }, { account }) => {
        if (n === 'conv_read') this.all.get(String(Object(d).convid))?.unread.delete(account.uid);
      },
    );
  }

  /** The one in which the account asks the experts. */
  openConsultation(uid: string) {
    const convid = consultationOf(uid);
    const members = [uid, ...doctors.map(({ userId }) => String(userId))];
    return this.all.get(convid) ?? this.open({ convid, type: 'consult_conversation', name: '咨询专家', members });
  }

  /** `members` may change afterwards: tell it with `noteMember`. */
  open(parts: Pick<Conversation, 'convid' | 'type' | 'name' | 'members'>) {
    const conversation: Conversation = { ...parts, messages: [], unread: new Map() };
    this.all.set(conversation.convid, conversation);
    this.announce(conversation);
    return conversation;
  }

  /** Somebody has come, or gone. */
  noteMember(convid: string, uid: string, type: 'join' | 'leave') {
    this.write(convid, uid, { type, uids: [uid] }, 'member_change');
    this.announce(this.all.get(convid)!);
    if (type === 'leave') this.simulator.sockets.send(eventsOf(uid), 'conv_quit', convid);
  }

  /** Somebody is called something else now, or has another portrait. */
  noteProfile(uid: string) {
    this.of(uid).forEach((conversation) => this.announce(conversation));
  }

  write(convid: string, from: string, content: Record<string, unknown>, type = 'text') {
    const conversation = this.all.get(convid);
    if (!conversation) throw new Refusal(404, 'NotFound', `There is no conversation ${convid}`);
    return this.add(conversation, { type, content, from });
  }

  /** The relatives hear of a new report at once. */
  tellFamily(uid: string, id: string) {
    for (const { convid } of this.simulator.families.of(uid)) this.write(convid, uid, { id }, REPORT_NOTICE);
  }

  sendPicture(convid: string, from: string) {
    const file = { file_id: this.keep('medicine.jpg', 'image/jpeg'), file_name: '药盒.jpg' };
    return this.write(convid, from, { ...file, width: 800, height: 600 }, 'image');
  }

  sendPdf(convid: string, from: string) {
    const file = { file_id: this.keep('advice.pdf', 'application/pdf'), file_name: '饮食与饮水建议.pdf' };
    return this.write(convid, from, file, 'file');
  }

  messagesOf(convid: string) {
    return this.all.get(convid)?.messages ?? [];
  }

  fillDemoAccount(demo: Account) {
    const { families, reports } = this.simulator;
    this.tell(this.openConsultation(demo.uid), demoTalk(demo.uid, reports.of(demo.uid)));
    for (const { convid, members } of families.of(demo.uid)) {
      this.tell(this.all.get(convid)!, demoFamilyTalk(members, reports.of(members[0]!)));
    }
  }

  /** Lays a talk of days gone by into the conversation. */
  private tell(conversation: Conversation, lines: Line[]) {
    conversation.messages.length = 0; // the demo's reports have just announced themselves, as if they were of today
    for (const { at, from, ...line } of lines) {
      const message =
        'file' in line
          ? line.file === 'picture'
            ? this.sendPicture(conversation.convid, from)
            : this.sendPdf(conversation.convid, from)
          : this.write(conversation.convid, from, line.content, line.type);
      Object.assign(message, { create_time: at, server_timestamp: at });
    }
    conversation.unread.clear();
  }

  private of(uid: string) {
    return [...this.all.values()].filter(({ members }) => members.includes(uid));
  }

  private find(convid: string, uid: string) {
    const conversation = this.all.get(convid);
    if (!conversation?.members.includes(uid)) throw new Refusal(404, 'NotFound', `There is no conversation ${convid}`);
    return conversation;
  }

  private keep(name: string, type: string) {
    const file_id = this.simulator.storage.reserve(type);
    this.simulator.storage.find(file_id)!.bytes = fileOf(name);
    return file_id;
  }

  private add(conversation: Conversation, parts: Pick<ChatMessage, 'type' | 'content' | 'from'> & Partial<ChatMessage>) {
    const { convid, messages, members, unread } = conversation;
    // Phones tell messages apart by their times, so no two have the same.
    const time = Math.max(clock.now() / 1000, (messages.at(-1)?.server_timestamp ?? 0) + 0.001);
    const message: ChatMessage = { id: randomUUID(), create_time: time, ...parts, convid, server_timestamp: time };
    if (isDoctor(message.from)) message.account_type = 'doctor';
    messages.push(message);
    for (const uid of members.filter((member) => isFor(member)(message))) {
      if (uid !== message.from) unread.set(uid, (unread.get(uid) ?? 0) + 1);
      const update = { convid, unread_messages: [message], unread_num: unread.get(uid) ?? 0 };
      this.simulator.sockets.send(eventsOf(uid), 'messages_updated', [update]);
    }
    return message;
  }

  /** Once the person has paused. */
  private answerSoon(conversation: Conversation) {
    const { convid, messages, members } = conversation;
    const doctor = members.find(isDoctor);
    if (!doctor || this.areDoctorsSilent) return;
    clearTimeout(this.answering.get(convid));
    const answer = () => this.write(convid, doctor, { text: answerTo(messages.findLast(({ from }) => !isDoctor(from))!) });
    this.answering.set(convid, setTimeout(answer, ANSWER_MS).unref());
  }

  private announce(conversation: Conversation) {
    for (const uid of conversation.members) {
      this.simulator.sockets.send(eventsOf(uid), 'convs_updated', [this.entryOf(conversation, uid)]);
    }
    this.simulator.events.show('chats', this.writers());
  }

  /** For the phone page: who could write where. */
  private writers() {
    return [...this.all.values()].flatMap(({ convid, type, members }) => {
      const asker = type === 'consult_conversation' ? `（${this.nameOf(members[0]!)}的咨询）` : '（家庭）';
      const writers = type === 'consult_conversation' ? members.filter(isDoctor) : members;
      return writers.map((from) => ({ convid, from, name: this.nameOf(from) + asker }));
    });
  }

  private entryOf({ convid, type, name, members, messages, unread }: Conversation, uid: string) {
    // Whoever has left still stands beside what they wrote.
    const people = [...new Set([...members, ...messages.map(({ from }) => from)])];
    const ofEach = <Value>(read: (uid: string) => Value) => Object.fromEntries(people.map((uid) => [uid, read(uid)]));
    return {
      convid,
      type,
      conv_names: { user: name },
      team_ids: type === 'consult_conversation' ? [TEAM.id] : [],
      last_message: messages.findLast(isFor(uid)) ?? null,
      member_names: ofEach((uid) => this.nameOf(uid)),
      member_avatars: ofEach((uid) => this.avatarOf(uid)),
      members,
      remark: '',
      unread_num: unread.get(uid) ?? 0,
    };
  }

  private nameOf(uid: string) {
    const doctor = doctors.find(({ userId }) => String(userId) === uid);
    return doctor?.nickName ?? this.simulator.accounts.ofUid(uid)?.profile.name ?? '家人';
  }

  private avatarOf(uid: string) {
    const doctor = doctors.find(({ userId }) => String(userId) === uid);
    if (doctor) return { url: doctor.avatarPath };
    const { avatar, gender } = this.simulator.accounts.ofUid(uid)?.profile ?? {};
    const { host } = new URL(this.simulator.url || 'http://localhost');
    return { gender, url: avatar && this.simulator.storage.signedAddress('GET', avatar.filename, host).url };
  }
}

/** The part of a chat that a phone asks for. */
export function pageOf<Message extends { server_timestamp: number }>(
  messages: readonly Message[],
  query: Record<string, string>,
) {
  const { after = -Infinity, before = Infinity, limit = Infinity, sort } = query;
  const page = messages.filter(({ server_timestamp: time }) => time > Number(after) && time < Number(before));
  return (sort === '-1' ? page.reverse() : page).slice(0, Number(limit));
}

/** Nobody is told that a relative has a new report when it is their own. */
const isFor =
  (uid: string) =>
  ({ type, from }: ChatMessage) =>
    type !== REPORT_NOTICE || from !== uid;

const eventsOf = (uid: string) => EVENTS.replace(':uid', uid);
