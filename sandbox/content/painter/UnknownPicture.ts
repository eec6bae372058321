/** Nothing is known of what a path shows, so there is no such picture. */
export class UnknownPicture extends Error {}
