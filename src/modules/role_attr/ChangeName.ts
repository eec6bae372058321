import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { onTaps } from "#core/view/lookup";
import { Component } from "#engine/Component";
import { EditBox } from "#engine/EditBox";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import { askForName, isNextNameFree, proposeName, takeNames } from "./renaming";

/** Signs that would break the texts in which names stand. */
const FORBIDDEN = /--|[<>&',\\]/;

/** The form for a new name as a part of another window: the role goes on at once on its server. */
export class ChangeName extends Component {
	override start(): void {
		const field = this.node.part("name", EditBox);
		takeNames(this, field, () => enterAnew(field.text.trim()));
		onTaps(this.node, {
			btn_sure: () => askForName(field, (name) => !FORBIDDEN.test(name)),
			btn_rand_name: proposeName,
			btn_cancel: () => {
				this.node.active = false;
			},
		});
		this.node.need("lb_tips").active = isNextNameFree();
	}
}

function enterAnew(name: string): void {
	const { role, server, login } = app;
	void server.getChannel.reportPlayerInfo({
		accid: role.accId,
		lvl: role.level,
		role: encodeURI(name),
	});
	const { loginname, username } = account;
	login.logOut(() => {
		if (runtime.isNative) app.ui.show(V.MAIN_VIEW, ViewShowType.REPLACE_ALL);
		else server.entryServer(server.config, undefined, { loginname, username });
	});
}
