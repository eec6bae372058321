import { offerRetry } from "#login/offerRetry";
import { CommonSdk } from "#login/pc/CommonSdk";
import { LoginScreen } from "#modules/login/LoginScreen";

/** Waits until the page around the game has logged the player in. */
export class MainWaitForView extends LoginScreen {
	override onLoad(): void {
		super.onLoad();
		this.atEnd(offerRetry(() => new CommonSdk().askForServers()));
	}
}
