import { BlurView } from 'expo-blur';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ThemePalette, useTheme } from '../theme';

interface BlurCardProps {
  headerContent?: ReactNode;
  mainContent?: ReactNode;
}

/** A card over a blurred play of colours. */
export function BlurCard({ headerContent, mainContent }: BlurCardProps) {
  const { theme, styles, isDarkTheme } = useTheme(makeStyles);
  const content = (
    <>
      {headerContent}
      <View style={styles.main}>{mainContent}</View>
    </>
  );
  return (
    <View style={styles.card}>
      <View style={[styles.disc, styles.largeDisc]} />
      <View style={[styles.disc, styles.smallDisc]} />
      <LinearGradient
        colors={[theme.CardBlur1, theme.CardBlur2]}
        start={{ x: 0, y: 0 }}
        end={{ x: 0.87, y: 0.5 }}
        style={styles.full}
      >
        {/* The contents, unseen, give the card its size. */}
        <View aria-hidden style={styles.unseen}>
          {content}
        </View>
      </LinearGradient>
      <BlurView
        intensity={60}
        tint={isDarkTheme ? 'dark' : 'light'}
        style={StyleSheet.absoluteFill}
      />
      <View style={StyleSheet.absoluteFill}>{content}</View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      width: '100%',
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      borderWidth: 1,
      borderRadius: 20,
      borderColor: theme.BorderSenary,
    },
    full: { width: '100%' },
    unseen: { opacity: 0, pointerEvents: 'none' },
    main: { flexDirection: 'row', alignItems: 'center', minHeight: 130 },
    disc: { position: 'absolute', borderRadius: 55 },
    largeDisc: { top: 10, left: 12, width: 110, height: 110, backgroundColor: '#2D7E26' },
    smallDisc: { right: 36, bottom: 8, width: 58, height: 58, backgroundColor: '#599AD6' },
  });
