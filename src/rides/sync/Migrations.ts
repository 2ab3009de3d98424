import { EVENT_TYPES, type EventPayloads } from '../../base/bus';
import { EE } from '../../base/services';
import { NativeBL, platform } from '../../host';
import { Realm, type StoreKey } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { hideMigration, showMigration } from './MigrationLoader';

type Progress = EventPayloads['TL_MIGRATION_PROGRESS_DATA'][0];

const { MIGRATION_DONE, REALM_MIGRATION_DONE, PERFORM_MIGRATION } = REALM_KEY_VALUE_KEYS;

/** One change of what older versions have kept; each is made once on a phone. */
class Migration {
  isRunning = false;

  constructor(
    private readonly doneKey: StoreKey<boolean>,
    private readonly migrate: (isForced: boolean, done: () => void) => void,
  ) {}

  /** Calls back when it is done, also when that was long ago. */
  run(isForced: boolean, onDone: () => void): void {
    if (this.isRunning) return;
    if (!isForced && Realm.getValueFromKeyValue(this.doneKey)) {
      onDone();
      return;
    }
    this.isRunning = true;
    showMigration();
    this.migrate(isForced, () => {
      this.isRunning = false;
      Realm.setKeyValue(this.doneKey, true);
      hideMigration();
      onDone();
    });
  }

  tell = (progress: Progress): void => {
    if (this.isRunning) showMigration(progress);
  };
}

/** Lets the phone bring into shape what an older version has left, before anything is added to it. */
export class Migrations {
  readonly timeline = new Migration(MIGRATION_DONE, (isForced, done) =>
    NativeBL.startMigration(isForced, done),
  );
  readonly rides = new Migration(REALM_MIGRATION_DONE, (_isForced, done) =>
    NativeBL.migrateDynamicRealmToNormal(
      Realm.objects('Bikes').map(({ idx }) => idx),
      done,
    ),
  );

  constructor(private readonly goOn: () => void) {}

  checkMigration(force = false): void {
    this.timeline.run(force, () => {
      this.checkDyanamicRealmMigration();
      EE.emitEvent(EVENT_TYPES.MIGRATION_DONE);
    });
  }

  checkDyanamicRealmMigration(force = false): void {
    const onDone = () => {
      this.repairKeys();
      EE.emitEvent(EVENT_TYPES.MIGRATION_DONE);
    };
    if (platform.isAndroid) this.rides.run(force, onDone);
    else onDone();
  }

  /** Mends the keys that a change of the user's vehicles has broken. */
  private repairKeys(): void {
    const list = Realm.getValueFromKeyValue(PERFORM_MIGRATION) ?? [];
    if (!list.length || !platform.isAndroid) {
      this.goOn();
      return;
    }
    NativeBL.migrateToFixPrimaryKey(list, () => {
      // More may have come meanwhile.
      const mended = new Set(list.map((one) => JSON.stringify(one)));
      const now = Realm.getValueFromKeyValue(PERFORM_MIGRATION) ?? [];
      const left = now.filter((one) => !mended.has(JSON.stringify(one)));
      Realm.setKeyValue(PERFORM_MIGRATION, left);
      this.goOn();
    });
  }
}
