import { useEffect, useState } from 'react';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { Button, LabelledCheckbox, Text } from '../../ui/kit';
import { EngineBike, EngineCar } from '../../ui/pictures';
import { useTheme } from '../../ui/theme';
import { StepPage } from './StepPage';
import { makeStyles, usePictureSize } from './styles';

interface EngineOnProps {
  isCar: boolean;
  isUnpairing: boolean;
  onContinue: () => void;
}

/** A tracker is awake while the engine runs. */
export function EngineOn({ isCar, isUnpairing, onContinue }: EngineOnProps) {
  const { styles } = useTheme(makeStyles);
  const size = usePictureSize();
  const [isOn, setOn] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is logged once
  useEffect(() => {
    const { nb_unpair_engine, nb_setup_engine } = CL.analyticsEvents.button_click;
    CL.logCustom(isUnpairing ? nb_unpair_engine : nb_setup_engine);
  }, []);
  const Picture = isCar ? EngineCar : EngineBike;
  return (
    <StepPage
      title={getLabel('TURN_ENG_ON')}
      footer={
        <>
          <LabelledCheckbox textB={getLabel('ENG_ON_CONF')} size={20} onChange={setOn} />
          <Button title={getLabel('CONTINUE')} disabled={!isOn} onPress={onContinue} />
        </>
      }
    >
      <Picture {...size} />
      <Text style={styles.text}>{getLabel('ENGINE_ON_BT')}</Text>
    </StepPage>
  );
}
