/** Whether a row is at the top of its list. Its pictures needn't wait for its layout if the list itself is in view. */
export const isFirstRow = (index?: number) => index !== undefined && index < 2
