import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { EditBox } from "#engine/EditBox";
import { app } from "#framework/app";
import {
	askForName,
	hasFitWords,
	isNextNameFree,
	proposeName,
	takeNames,
} from "./renaming";

/** Gives the role a new name, with which it logs in anew. */
export class RoleChangeNameView extends PopView {
	override start(): void {
		const body = this.node.need("bg/body");
		const field = body.part("form/name", EditBox);
		takeNames(this, field, () => app.login.logOut(() => app.login.gotoLogin()));
		body.part("form/btn_rand_name", Button).onClick(proposeName);
		const buttons = body.part("buttons", ConfirmRow);
		buttons.onConfirm(() => askForName(field, hasFitWords));
		// What was typed is still there when the player comes back.
		buttons.onCancel(() => {
			this.node.active = false;
		});
		body.need("first_tip").active = isNextNameFree();
		body.need("cost_tip").active = !isNextNameFree();
	}
}
