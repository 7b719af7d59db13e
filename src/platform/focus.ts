/** Phones give the focus back themselves when a window closes. */
export const useFocusReturn = (_isOpen: boolean) => {}
