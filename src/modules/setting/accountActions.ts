import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { isOpen, openView } from "#utils/ui";

/** Leaves the game, so that the player can log in as somebody else; around the small endpoint its app does that. */
export function changeAccount(): void {
	if (app.server.isSmallEndpoint) app.login.changeAccount();
	else app.login.logOut(() => app.login.forgetAccount());
}

export function chooseServer(): void {
	if (!isOpen(V.SERVER_VIEW)) openView(V.SERVER_VIEW);
}
