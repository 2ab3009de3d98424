import { definePages } from '../../../ui/navigation';
import { DayPage } from './DayPage';

definePages({ RideLog: DayPage });
