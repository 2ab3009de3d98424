import { CL, RESTART } from '../../../base/services';
import { getLabel, Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { openPage } from '../../../ui/navigation';
import { Landing } from './Landing';

/** What the landing page is there for. */
export const landingActions = {
  /** The texts come up in another language only when the application starts anew. */
  onLanguage(id: string): void {
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.ALANG, Number(id));
    RESTART({
      exception: 'app reload request',
      displayMsg: getLabel('RESTART_FOR_LANGUAGE'),
    });
  },
  onStart(): void {
    CL.logCustom(CL.analyticsEvents.button_click.enter_mob_num);
    openPage('EditMobNum');
  },
};

export const LandingPage = () => <Landing {...landingActions} />;
