import type { ShareMessage } from '../../../common/components/sharing/ShareMessage';
import { CONFIG, paramsToUrlString } from '../../../ground/requests';

interface Inviter {
  uid: string;
  name: string | null;
  /** Without one, the invitation begins a family. */
  familyId?: string;
}

/** The card that lets a relative join in WeChat. */
export const invitationOf = ({ uid, name, familyId }: Inviter): ShareMessage => ({
  title: '邀请您加入家庭',
  thumbImageUrl: CONFIG.family_card_picture_url,
  userName: 'quillanbrosway',
  path: `/pages/invite_family/invite_family?${paramsToUrlString({ inviter: uid, inviterName: name, familyId })}`,
  webpageUrl: CONFIG.production_endpoint,
  miniProgramType: CONFIG.api_endpoint === CONFIG.production_endpoint ? 0 : 2,
});
