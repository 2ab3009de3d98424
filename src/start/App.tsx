import { type ReactNode, startTransition, useEffect, useRef, useState } from 'react';
import { Dimensions } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { untilLoaded } from '../base/untilLoaded';
import { StoreError, type StoreFault } from '../store';
import { THEME_OPTIONS } from '../store/constants/settingsKeys';
import { bringChosenTexts, getLabel, speakToNewUser } from '../store/labels';
import { isFirstStart, takeOver } from '../store/open';
import { useTextFonts } from '../ui/fonts';
import { Broken, logBroken } from './Broken';
import { chosenScheme } from './chosenScheme';
import { FirstPage } from './FirstPage';
import '../texts/common';
import '../users/signin/landing/labels';
import './labels';
import { wantsGallery } from './askedFor';
import { Notice } from './Notice';
import { pressAgain } from './pressAgain';
import { explainFault, isSignedIn, startStore } from './startStore';

type Stage = 'opening' | 'new' | 'open' | StoreFault;

/** A promise, and what fulfils it. */
function promised(): [promise: Promise<void>, fulfil: () => void] {
  let fulfil = () => {};
  const promise = new Promise<void>((resolve) => {
    fulfil = resolve;
  });
  return [promise, fulfil];
}

const [shown, tellShown] = promised();
const [opened, tellOpen] = promised();

const isNew = isFirstStart();
if (isNew) speakToNewUser();
/** Nothing is asked for before a new user sees the first page, which needs none of it. */
const ready = isNew ? shown : Promise.resolve();
const firstOpening = ready.then(startStore);

declare global {
  /** Where a build has the parts of the application's script. */
  var mainParts: string[] | undefined;
  /** The builder's own way to load one. */
  var __loadBundleAsync: (address: string) => Promise<void>;
}

async function loadRunning() {
  await Promise.all((globalThis.mainParts ?? []).map((part) => __loadBundleAsync(part)));
  return import('./Running');
}

async function loadMain() {
  await ready;
  opened.then(bringChosenTexts);
  try {
    const { Running } = await untilLoaded(loadRunning);
    await opened;
    await bringChosenTexts();
    return Running;
  } catch (error) {
    logBroken(error);
    return Broken;
  }
}
const loading = loadMain();

/** The window as it is at the first drawing; a browser knows what covers it only afterwards. */
const AT_FIRST = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const Window = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={AT_FIRST}>{children}</SafeAreaProvider>
);

/** Opens the data, or says why that is not possible. */
function useData() {
  const [opening, open] = useState<Promise<void> | undefined>(firstOpening);
  const [stage, setStage] = useState<Stage>(isNew ? 'new' : 'opening');
  useEffect(() => {
    opening?.then(
      () => {
        tellOpen();
        setStage('open');
      },
      (error) => {
        console.error(error);
        setStage(error instanceof StoreError ? error.fault : 'unavailable');
        open(undefined);
      },
    );
  }, [opening]);
  return { stage, isOpening: opening !== undefined, open };
}

/** The application with all its services, once it is loaded. */
function useMain() {
  const [main, setMain] = useState<{ Main: Awaited<typeof loading> }>();
  // While it is being drawn the first page still answers.
  useEffect(() => void loading.then((Main) => startTransition(() => setMain({ Main }))), []);
  return main?.Main;
}

export function App() {
  const { stage, isOpening, open } = useData();
  const Main = useMain();
  const hasFonts = useTextFonts();
  const wantsOn = useRef(false);
  useEffect(pressAgain, []);
  if (!hasFonts) return null;
  if (stage === 'opening' || stage === 'new' || stage === 'open') {
    const isWelcome = stage === 'new' || (stage === 'open' && !wantsGallery && !isSignedIn());
    const scheme = stage === 'open' ? chosenScheme() : THEME_OPTIONS.DARK;
    return (
      <Window>
        {Main ? (
          <Main wantsOn={wantsOn} />
        ) : (
          isWelcome && <FirstPage scheme={scheme} wantsOn={wantsOn} onShown={tellShown} />
        )}
      </Window>
    );
  }
  const isElsewhere = stage === 'elsewhere';
  return (
    <Window>
      <Notice
        text={explainFault(stage)}
        button={getLabel(isElsewhere ? 'USE_HERE' : 'TRY_AGAIN')}
        // Data that is opened twice does not know of its own changes.
        disabled={isOpening}
        onPress={() => open(isElsewhere ? takeOver().then(startStore) : startStore())}
      />
    </Window>
  );
}
