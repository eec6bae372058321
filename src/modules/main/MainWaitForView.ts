import type { ViewModule } from "#core/enum/ViewModule";
import { LoginScreen } from "#modules/login/LoginScreen";

/** Waits until the page around the game has logged the player in. */
export class MainWaitForView extends LoginScreen {}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.MAIN_WAIT_FOR]: MainWaitForView;
	}
}
