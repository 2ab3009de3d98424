import { getLabel, type LabelKey, Realm, type Row } from '../../store';
import { getBloodGroups } from '../../store/constants';
import { currentUser } from '../../store/selected';
import { stampToDate } from '../../texts/dateTime';

type Action = () => void;

/** What a page does to change the parts of a profile. */
interface ProfileActions {
  profileHandler?: Action;
  /** Health insurance and blood group. */
  MIHandler?: Action;
  /** Emergency contacts belong to vehicles. */
  vehicleSettHandler?: Action;
  dpHandler?: Action;
  /** Has a verification link sent. */
  emvHandler?: Action;
}

export type ProfileRow =
  | { id: string; header: true; col1: string; onEditPress: Action }
  | { id: string; header?: undefined; col1: string; col2: string };

/** What a profile lacks, and how to add it. */
interface IncompleteField {
  key: string;
  icon: string;
  label: string;
  butTitle: string;
  onPress?: Action;
}

type User = Row<'User'> | undefined;

interface Factor {
  key: string;
  /** What it adds to the whole when it is complete, in percent. */
  points: number;
  /** How much of it is there, from 0 to 1; nothing when it does not apply to this user. */
  share(user: User): number | undefined;
  icon: string;
  label: LabelKey;
  butTitle: LabelKey;
  action: keyof ProfileActions;
}

const CONTACTS_PER_VEHICLE = 3;

const healthInsurance = () => Realm.objects('Insurance').filtered('ityp == 1').at(0);

function contactsShare(): number | undefined {
  const vehicles = [...Realm.objects('Bikes').filtered('did != null')];
  if (!vehicles.length) return undefined;
  const contacts = vehicles.map(({ idx }) =>
    Math.min(
      CONTACTS_PER_VEHICLE,
      Realm.objects('EmergencyContact').filtered('vid == $0', idx).length,
    ),
  );
  return contacts.reduce((sum, count) => sum + count, 0) / (CONTACTS_PER_VEHICLE * vehicles.length);
}

function insuranceShare(): number {
  const insurance = healthInsurance();
  const fields = [insurance?.iprovnm, insurance?.ipol, insurance?.ino];
  return fields.filter(Boolean).length / fields.length;
}

/** The first that is not complete is what the user is asked for next. */
const FACTORS: readonly Factor[] = [
  {
    key: 'ec',
    points: 30,
    share: contactsShare,
    icon: 'contact',
    label: 'UPDATE_EMG_CONT_LIST',
    butTitle: 'ADD_EMERGENCY_CONTACT',
    action: 'vehicleSettHandler',
  },
  {
    key: 'dp',
    points: 25,
    share: (user) => Number(Boolean(user?.dp)),
    icon: 'profile',
    label: 'ADD_DP',
    butTitle: 'ADD_DP',
    action: 'dpHandler',
  },
  {
    key: 'eml',
    points: 6,
    share: (user) => Number(Boolean(user?.eml)),
    icon: 'email',
    label: 'ENTER_EML',
    butTitle: 'ADD_EML',
    action: 'profileHandler',
  },
  {
    key: 'emv',
    points: 9,
    share: (user) => Number(Boolean(user?.eml && user.emv)),
    icon: 'email',
    label: 'VERIFY_EML',
    butTitle: 'SEND_VERIF_LINK',
    action: 'emvHandler',
  },
  {
    key: 'mi',
    points: 15,
    share: insuranceShare,
    icon: 'insurance',
    label: 'Q_MED_INS',
    butTitle: 'ADD_MED_INS',
    action: 'MIHandler',
  },
  {
    key: 'bg',
    points: 15,
    share: (user) => Number((user?.blod ?? 0) > 0),
    icon: 'blood',
    label: 'Q_BLD_GRP',
    butTitle: 'ADD_BLD_GRP',
    action: 'MIHandler',
  },
];

type Item = readonly [id: string, title: string, value: string | null | undefined];

const rows = (title: LabelKey, onEditPress: Action | undefined, items: Item[]): ProfileRow[] => [
  ...(onEditPress
    ? [{ id: title, header: true as const, col1: getLabel(title), onEditPress }]
    : []),
  ...items.flatMap(([id, col1, col2]) => (col2 ? [{ id, col1, col2 }] : [])),
];

/** Shows a profile as it is now, and how complete it is. */
export class ProfileHelper {
  constructor(private readonly actions: ProfileActions = {}) {}

  /** From 0 to 100, with its fraction. */
  getProfilePercent(): number {
    const user = currentUser();
    return FACTORS.reduce((sum, { points, share }) => sum + points * (share(user) ?? 0), 0);
  }

  /** What the user should add next. */
  getIncompleteField(): IncompleteField | undefined {
    const user = currentUser();
    const factor = FACTORS.find(({ share }) => (share(user) ?? 1) < 1);
    if (!factor) return undefined;
    const { key, icon, label, butTitle, action } = factor;
    return {
      key,
      icon,
      label: getLabel(label),
      butTitle: getLabel(butTitle),
      onPress: this.actions[action],
    };
  }

  /** The personal details that are set, below a header when they can be changed. */
  getUserFields(): ProfileRow[] {
    const user = currentUser();
    const name = user?.fn && [user.fn, user.mn, user.ln].filter(Boolean).join(' ');
    return rows('PERSONAL_DETAILS', this.actions.profileHandler, [
      ['fn', getLabel('NAME_PLACEHOLDER'), name],
      ['eml', getLabel('EMAIL_PLACEHOLDER'), user?.eml],
      ['cmob', getLabel('MBL_NO_PLACEHOLDER'), user?.cmob],
      [
        'dob',
        getLabel('DOB_PLACEHOLDER'),
        typeof user?.dob === 'number' ? stampToDate(user.dob) : null,
      ],
      ['ctrName', getLabel('COUNTRY_LABEL'), user?.ctrName],
      ['sName', getLabel('STATE_LABEL'), user?.sName],
      ['cName', getLabel('CITY_LABEL'), user?.cName],
      ['add', getLabel('ADDRESS_LABEL'), user?.add],
    ]);
  }

  /** Blood group and health insurance, likewise. */
  getMedicalInsuranceFields(): ProfileRow[] {
    const blood = currentUser()?.blod ?? 0;
    const insurance = healthInsurance();
    const health = getLabel('HEALTH');
    return rows('MED_INS_INFO', this.actions.MIHandler, [
      ['blod', getLabel('BLOODGROUP'), blood > 0 ? this.getBloodString(blood) : null],
      ['iprovnm', `${health} ${getLabel('INSURANCE')}`, insurance?.iprovnm],
      ['ipol', getLabel('POLICY_NUMBER_PLACEHOLDER'), insurance?.ipol],
      ['ino', `${health} ${getLabel('INSURANCE_CARD_NUM')}`, insurance?.ino],
    ]);
  }

  getBloodString(id: number | null | undefined): string | undefined {
    return getBloodGroups(getLabel).find(({ idx }) => idx === id)?.nm;
  }
}
