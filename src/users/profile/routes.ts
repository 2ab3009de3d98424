import { record, text } from '../../base/shapes';
import { definePages } from '../../ui/navigation';
import { EditProfile } from './details/EditProfile';
import { EditHealthInsurance } from './health/EditHealthInsurance';
import { Profile } from './overview/Profile';
import { WebWindow } from './window/WebWindow';

declare module '../../ui/navigation/routes' {
  interface Routes {
    /** `from` names the page that leads there. */
    Profile: { from?: string } | undefined;
    EditProfile: undefined;
    EditHealthInsurance: undefined;
    /** A page's address; what the page gets; and a title where there is to be one. */
    WebWindow: { uri: string; data?: unknown; header?: string };
  }
}

definePages(
  { Profile, EditProfile, EditHealthInsurance, WebWindow },
  { WebWindow: record({ uri: text }, { header: text }) },
);
