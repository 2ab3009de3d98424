import type { ParamListBase, Route } from '@react-navigation/native';
import { CL } from '../base/services';

/** Reports which screen the user is on, and each return to an earlier one. */
export class ScreenLog {
  private reported?: string;
  private keys: string[] = [];

  onScreen(route: Route<keyof ParamListBase> | undefined): void {
    if (!route) return;
    const { __firebaseSuffix: suffix } = (route.params ?? {}) as { __firebaseSuffix?: string };
    const name = suffix ? `${route.name}_${suffix}` : route.name;
    if (name !== this.reported) CL.setCurrentScreen(name);
    this.reported = name;
    if (this.keys.includes(route.key)) {
      this.keys.pop();
      CL.logCustom(CL.analyticsEvents.button_click.navigation_back);
    }
    this.keys.push(route.key);
  }
}
