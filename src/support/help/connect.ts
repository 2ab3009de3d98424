/*
 * Plugs both dialogs into the shell when this module is imported.
 */
import { shellNeeds } from '../../shell';
import { openPendingIssueAlert } from './openPendingIssueAlert';
import { showFeedBackModal } from './showFeedBackModal';

shellNeeds.plug({ openPendingIssueAlert, feedBackModal: showFeedBackModal });
