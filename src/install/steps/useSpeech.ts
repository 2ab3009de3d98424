import { useCallback, useEffect, useRef, useState } from 'react';
import { selectedVehicle } from '../../store/selected';
import { Devices } from '../../vehicles';
import { AudioPlayer } from '../AudioPlayer';

/**
 * Reads out what there is to say about a page, by its key: in the language that the user has chosen
 * for it, or in several one after the other. What can't be had stays unsaid, and ends at once.
 */
export function useSpeech() {
  const [isPlaying, setPlaying] = useState(false);
  const [speaker] = useState(() => new AudioPlayer(setPlaying));
  /** What is to be said now; another wish has taken its place when it differs. */
  const wish = useRef<object>(undefined);

  const stop = useCallback(() => {
    wish.current = undefined;
    speaker.stopAudio();
    setPlaying(false);
  }, [speaker]);

  const say = useCallback(
    async (key: string, languages: readonly (string | undefined)[] = [undefined]) => {
      stop();
      const own = {};
      wish.current = own;
      await Devices.instance.getInstallationResources(selectedVehicle()?.toJSON());
      const sayIn = ([language, ...others]: readonly (string | undefined)[]) => {
        if (wish.current !== own) return;
        const address = Devices.instance.getCurrAudio(key, language);
        const goOn = () => others.length > 0 && sayIn(others);
        if (address) speaker.playAudio(address, goOn);
      };
      sayIn(languages);
    },
    [speaker, stop],
  );

  useEffect(() => stop, [stop]);
  return { isPlaying, say, stop };
}
