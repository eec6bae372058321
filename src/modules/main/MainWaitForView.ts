import { LoginScreen } from "#modules/login/LoginScreen";

/** Waits until the page around the game has logged the player in. */
export class MainWaitForView extends LoginScreen {}
