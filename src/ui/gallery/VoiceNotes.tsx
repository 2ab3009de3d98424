/*
 * Keeps recorded notes in memory and draws a player for each, with the recorder below. Every
 * player hands over its pause function, and players and recorder share `silence` to quiet the
 * others.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { AudioPlayer, AudioRecorder, type VoiceNote } from '../audio';
import { Text } from '../kit';

/** Records notes as a chat does, of which one is heard at a time. */
export function VoiceNotes() {
  const [notes, setNotes] = useState<readonly VoiceNote[]>([]);
  // Pause functions by the note's index. A ref, as changes here need no new drawing.
  const pauses = useRef(new Map<number, () => void>());
  // Without an index, every player is paused; with one, all but that player.
  const silence = (except?: number) => {
    for (const [idx, pause] of pauses.current) if (idx !== except) pause();
  };
  return (
    <>
      {notes.map((note, idx) => (
        <View key={note.nm} role="group" aria-label={`Voice message ${idx + 1}`}>
          <AudioPlayer
            msgObj={{ idx, atchmnts: [note] }}
            getPause={(pause) => {
              // Called without a function, it drops the entry, so that `silence` no longer calls
              // it.
              if (pause) pauses.current.set(idx, pause);
              else pauses.current.delete(idx);
            }}
            stopActivity={silence}
          />
          <Text>{`${note.nm}, ${note.type}`}</Text>
        </View>
      ))}
      <View style={{ alignSelf: 'flex-end' }}>
        <AudioRecorder
          onNote={(note) => setNotes((before) => [...before, note])}
          stopActivity={silence}
        />
      </View>
    </>
  );
}
