/** The texts of the installation; each folder has its own. */
import './steps/labels';
import './box/labels';
import './entry/labels';
import './overview/labels';
import './fitting/labels';
import './link/labels';
import './calibration/labels';
import './sim/labels';
import './wireless/labels';
import './nimbo/labels';
import './tilt/labels';
import './mechanic/labels';
import './obd/labels';
import './photo/labels';
import './help/labels';
import './done/labels';
import './newDevice/labels';
