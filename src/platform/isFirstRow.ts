/** Whether a row is certainly in view as long as its list is, so that its pictures needn't wait for the layout. */
export const isFirstRow = (index?: number) => index !== undefined && index < 2
