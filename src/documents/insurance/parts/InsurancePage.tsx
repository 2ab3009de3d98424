import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { getLabel } from '../../../store';
import { HeaderPage } from '../../../ui/page/HeaderPage';

/** A page about the insurance, below the head that they share. */
export const InsurancePage = ({ children }: { children: ReactNode }) => (
  <HeaderPage
    label={getLabel('ACCIDENT_INSURANCE')}
    note={getLabel('YOUR_SAFETY_OUR_PRIORITY')}
    color="transparent"
    style={styles.content}
  >
    {children}
  </HeaderPage>
);

const styles = StyleSheet.create({ content: { gap: 24, paddingHorizontal: 16 } });
