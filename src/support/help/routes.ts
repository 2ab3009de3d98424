import { definePages } from '../../ui/navigation';
import { Help } from './Help';
import { HelpAndIssueStack } from './HelpAndIssueStack';
import { MyIssues } from './MyIssues';

declare module '../../ui/navigation/routes' {
  interface Routes {
    Help: undefined;
    /** With an issue whose booked call is over, it asks how to go on. */
    HelpScreen: { pendingIssue?: unknown } | undefined;
    MyIssues: undefined;
  }
}

definePages({ Help: HelpAndIssueStack, HelpScreen: Help, MyIssues });
