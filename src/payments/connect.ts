import { replayers } from '../net';
import { VERIFY_PATH } from './api';
import { confirmLater } from './confirmation';

replayers.plug({ [VERIFY_PATH]: confirmLater });
