/** Whether a row is in view whenever its list is. The pictures of such a row needn't wait for its layout. */
export const isFirstRow = (index?: number) => index !== undefined && index < 2
