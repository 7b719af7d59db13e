/** The ground of the landing's head. */
export const LIBRARY_PURPLE = '#423E7C'
