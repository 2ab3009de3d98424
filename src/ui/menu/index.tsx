import type { RefObject } from 'react';
import type { View } from 'react-native';
import { MC } from '../../base/services';
import { platform } from '../../host';
import { showBottomSheet } from '../sheet';
import { ActionSheet } from './ActionSheet';
import { MENU_KEY, Menu, type MenuLook, type MenuOption, type MenuPosition } from './Menu';

export type { MenuOption } from './Menu';

/**
 * Opens a menu at a place on the screen, or just below an element. The fallback counts where no
 * position is given; with an anchor, its left and top move the menu from there.
 */
export function showModalDropdown(
  options: readonly MenuOption[],
  anchor?: RefObject<View | null> | null,
  position?: MenuPosition | null,
  fallback?: MenuPosition | null,
  look: MenuLook = {},
): void {
  const place: MenuPosition = position ?? fallback ?? {};
  const open = (at: MenuPosition) =>
    MC.open({
      key: MENU_KEY,
      content: <Menu options={options} {...at} {...look} />,
      style: { padding: 0 },
    });
  if (!anchor?.current) {
    open(place);
    return;
  }
  anchor.current.measure((_x, _y, _width, height, pageX, pageY) => {
    const left = (place.left ?? 0) + pageX;
    const top = (place.top ?? 0) + pageY + height;
    open({ ...place, left, top });
  });
}

interface ActionMenu {
  /** What each choice does, by its text. */
  actions: Readonly<Record<string, () => void>>;
  /** The element that the menu belongs to. */
  ref: RefObject<View | null>;
  title?: string;
}

/** Opens a menu in the manner of the phone: at its element on Android, as an action sheet on iOS. */
export function showMenu({ actions, ref, title }: ActionMenu): void {
  const options = Object.entries(actions).map(([text, onPress]) => ({ text, onPress }));
  if (platform.isAndroid) showModalDropdown(options, ref);
  else {
    showBottomSheet({
      noBar: true,
      body: { renderable: <ActionSheet title={title} options={options} /> },
      butConfig: { mkey: MENU_KEY },
    });
  }
}
