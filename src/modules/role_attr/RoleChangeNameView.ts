import type { ViewModule } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { EditBox } from "#engine/EditBox";
import { app } from "#framework/app";
import { askForName, isNextNameFree, proposeName, takeNames } from "./renaming";

/** Gives the role a new name, with which it logs in anew. */
export class RoleChangeNameView extends PopView {
	override start(): void {
		const field = this.node.part("bg/name", EditBox);
		takeNames(this, field, () => app.login.logOut(() => app.login.gotoLogin()));
		const on = (button: string, action: () => void) =>
			this.node.part(`bg/${button}`, Button).onClick(action);
		on("btn_sure", () => askForName(field, isFit));
		on("btn_rand_name", proposeName);
		// What was typed is still there when the player comes back.
		on("btn_cancel", () => {
			this.node.active = false;
		});
		this.node.need("bg/first_tip").active = isNextNameFree();
		this.node.need("bg/cost_tip").active = !isNextNameFree();
	}
}

const isFit = (name: string) =>
	!app.staticData.checkSensitiveWord(name).sensitives.length &&
	app.staticData.checkUnicode(name);

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.ROLE_CHANGE_NAME]: RoleChangeNameView;
	}
}
