/*
 * Maps the title of each section to a function that draws it. Sections with state or longer code
 * come from their own modules, while the short ones are written out here with fixed sample data
 * and empty handlers. Phone, Videos and Ranges call hooks, so whoever draws an entry has to render
 * it as a component or otherwise keep to React's rules for hooks. The order of the entries is the
 * order in which a walk over the record meets them.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import {
  Accordion,
  AuthBanner,
  Button,
  FAB,
  ModalHeader,
  Options,
  SimpleList,
  Text,
  TextButton,
  TouchableScale,
  VelmarButton,
} from '../kit';
import { Answers } from './Answers';
import { Choices } from './Choices';
import { Fields } from './Fields';
import { Figures } from './Figures';
import { Ranges, Videos } from './Media';
import { Overlays } from './Overlays';
import { Phone } from './Phone';
import { Pictures } from './Pictures';
import { row } from './samples';
import { VoiceNotes } from './VoiceNotes';

/** Every component in its states, by the part of the kit that it belongs to. */
export const SECTIONS: Readonly<Record<string, () => ReactNode>> = {
  // Both heads get a handler for going back that does nothing, so a press leaves the gallery where
  // it is.
  Heads: () => (
    <>
      <AuthBanner onBackPress={() => {}} />
      <ModalHeader title="Choose a place" onBackPress={() => {}} />
    </>
  ),
  // The two kinds of large button appear enabled and disabled with the same words, so that only
  // the state differs. The floating button gets a box 96 high to keep room for it among the
  // others.
  Buttons: () => (
    <>
      <Button title="Start ride" />
      <Button title="Start ride" disabled />
      <VelmarButton>Renew for a year</VelmarButton>
      <VelmarButton disabled>Renew for a year</VelmarButton>
      <View style={row}>
        <TextButton title="Log out" />
        <TouchableScale>
          <Text style={{ padding: 13 }}>Press me</Text>
        </TouchableScale>
      </View>
      <View style={{ height: 96 }}>
        <FAB />
      </View>
    </>
  ),
  Choices,
  Fields,
  Overlays,
  Phone,
  'Voice messages': VoiceNotes,
  Videos,
  Ranges,
  Figures,
  Answers,
  // The samples differ on purpose in their optional parts: one accordion section has an icon and
  // one has none, one option has a description and the other `staysHere`, and one list item holds
  // a nested list.
  Lists: () => (
    <>
      <Accordion
        sections={[
          {
            title: 'Sudden brake',
            description: 'The speed fell by more than 25 km/h in a second.',
          },
          {
            title: 'Sharp turn',
            description: 'The vehicle turned faster than is safe.',
            icon: 'turn-bike',
          },
        ]}
      />
      <Options
        options={[
          {
            icon: 'speed-alert',
            title: 'Speed alerts',
            desc: 'Know when somebody drives too fast',
            onPress: () => {},
          },
          { icon: 'logout', title: 'Log out', staysHere: true, onPress: () => {} },
        ]}
      />
      <SimpleList
        config={{
          items: [
            {
              text: 'Park on level ground',
              sub: { type: 'ul', items: [{ text: 'On the main stand' }] },
            },
            { text: 'Start the engine' },
          ],
        }}
      />
    </>
  ),
  Pictures,
};
