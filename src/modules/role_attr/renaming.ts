import { receive, tellOutcome } from "#core/view/subscriptions";
import type { Component } from "#engine/Component";
import type { EditBox } from "#engine/EditBox";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { spend } from "#utils/spend";
import { warn } from "#utils/ui";

const DONE = 1;
/** `hasFreeChangeName` once the free new name has been used. */
const USED = 1;

export const isNextNameFree = (): boolean =>
	app.role.hasFreeChangeName !== USED;

/** The field takes the names that the server proposes; a new name that it has accepted goes on. */
export function takeNames(
	owner: Component,
	field: EditBox,
	onRenamed: () => void,
): void {
	receive(owner, P.S_2_C_RAND_NAME, ({ name }) => {
		field.text = name;
	});
	// He goes on with the new name, also when the window has closed by then.
	tellOutcome(P.S_2_C_MODITY_ACCOUNT_NAME, ({ ret }) => {
		if (ret === DONE) onRenamed();
		else warn(lang("child.hint.text1"));
	});
	proposeName();
}

/** The name has no refused words or signs. */
export const hasFitWords = (name: string): boolean =>
	!app.staticData.checkSensitiveWord(name).sensitives.length &&
	app.staticData.checkUnicode(name);

export const proposeName = () => send(P.C_2_S_RAND_NAME, {});

/** Asks whether the player wants the name at its price, unless it can't be one. */
export function askForName(
	field: EditBox,
	isFit: (name: string) => boolean,
): void {
	const { text } = field;
	const name = text.trim();
	if (!isFit(name)) {
		warn(lang("player.role.named.error"));
		return;
	}
	if (!name) {
		warn(lang("newlogin.zarexittext"));
		return;
	}
	spend(() => {
		const cost = isNextNameFree() ? 0 : app.role.modifyAccountNameCost;
		return {
			price: cost,
			question: isNextNameFree()
				? lang("change.name.confirm")
				: lang(
						"createAccount.notice.changeNameNotice",
						`<color=#FFCC00>${cost}</color>`,
					),
			target: text,
			// Only the first one is free.
			family: "new names",
			askFirst: true,
			refusal: lang("politics.notgoal"),
			run: () => rename(text),
		};
	});
}

function rename(name: string): void {
	if (name === app.role.accName) warn(lang("createAccount.notice.name"));
	else send(P.C_2_S_MODITY_ACCOUNT_NAME, { name });
}
