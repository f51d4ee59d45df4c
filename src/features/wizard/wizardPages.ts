import type { ComponentType } from 'react';

import type { UserSpace } from '../../app/UserSpace';
import type { HealthInfo } from '../mine/HealthInfo';
import type { UserProfileModel } from '../mine/UserProfileModel';

/** What has been confirmed so far. A page that is opened again starts from it. */
interface WizardData {
  name: string;
  sex: string | null;
  /** YYYY-MM-DD. */
  birthday: string | null;
  height: string;
  weight: string;
  /** The health tags of known conditions. */
  risks: string[];
}

export interface WizardPageProps {
  data: WizardData;
  profile: UserProfileModel;
  userSpace: UserSpace;
  userInfo: HealthInfo;
  bigText: boolean;
  /** Opens the search for toilets. */
  register: () => void;
  goNext: (page: WizardPage) => void;
  goBack: () => void;
  updateData: (fields: Partial<WizardData>) => void;
  /** Ends the wizard. */
  dismiss: () => void;
}

export type WizardPage = ComponentType<WizardPageProps>;

export const dataOf = ({ name, gender, birthDate, height, weight }: UserProfileModel, { diseases }: HealthInfo): WizardData => ({
  name: name ?? '',
  sex: gender,
  birthday: birthDate,
  height: String(height ?? ''),
  weight: String(weight ?? ''),
  risks: diseases.map(({ term_ref }) => term_ref),
});
