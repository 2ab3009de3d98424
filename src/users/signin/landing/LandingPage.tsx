import { CL, RESTART } from '../../../base/services';
import { Realm } from '../../../store';
import { openPage } from '../../../ui/navigation';
import { Landing } from './Landing';

/** What the landing page is there for. */
export const landingActions = {
  /** The texts come up in another language only when the application starts anew. */
  onLanguage(id: string): void {
    Realm.write(() => Realm.create('KeyValue', { key: 'alang', value: id }, true));
    RESTART({
      exception: 'app reload request',
      displayMsg: 'Please restart your Tarvo app for language change',
    });
  },
  onStart(): void {
    CL.logCustom(CL.analyticsEvents.button_click.enter_mob_num);
    openPage('EditMobNum');
  },
};

export const LandingPage = () => <Landing {...landingActions} />;
