import type { Values } from '../store';
import { definePages } from '../ui/navigation';
import { Account } from './account/Account';
import { AccountSettings } from './account/AccountSettings';
import { DeleteAccount } from './account/DeleteAccount';
import { UserSessions } from './account/sessions/UserSessions';
import { BackupPage } from './backup/BackupPage';
import { Home } from './home/Home';
import { AddFreeVehSett } from './settings/additional/AddFreeVehSett';
import { ChangeLang } from './settings/language/ChangeLang';
import { NotifChannelSettings } from './settings/notifications/NotifChannelSettings';
import { NotifChoices } from './settings/notifications/NotifChoices';
import { Settings } from './settings/Settings';

declare module '../ui/navigation/routes' {
  interface Routes {
    /** The tabs. */
    Bike: undefined;
    Home: undefined;
    Account: undefined;
    /** `openSubsModal`: the notice about an ended data plan has led here. */
    Settings: { from?: string; openSubsModal?: boolean } | undefined;
    ChangeLang: undefined;
    /** Without a vehicle it is about the selected one. */
    NotifChoices: { vehicle?: Pick<Values<'Bikes'>, 'idx'> } | undefined;
    UserSessions: undefined;
    AddFreeVehSett: undefined;
    AccountSettings: undefined;
    DeleteAccount: undefined;
    NotifChannelSettings: undefined;
    Backup: undefined;

    // A page of another room to which the settings lead
    EmergencyAlertSetting: undefined;
  }
}

definePages({
  Home,
  Account,
  Settings,
  ChangeLang,
  NotifChoices,
  UserSessions,
  AddFreeVehSett,
  AccountSettings,
  DeleteAccount,
  NotifChannelSettings,
  Backup: BackupPage,
});
