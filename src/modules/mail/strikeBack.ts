import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { Protocol } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { CommonLogic } from "#utils/CommonLogic";
import { MessageBox } from "#utils/MessageBox";

/** Up to this level nobody is warned. */
const BEGINNER = 15;

/** Attacks the named player in return; a role without soldiers is asked first. */
export function strikeBack(name: string): void {
	const { role } = app;
	if (role.level > BEGINNER && (role.charInfo?.soldier_num ?? 0) <= 0)
		MessageBox.Show(lang("lk.attack.error4"), null, () => marchOut(name));
	else attack(name);
}

/** The attack follows the purchase of orders, if one is needed. */
function marchOut(name: string): void {
	if (app.role.militaryOrder > 0) attack(name);
	else if (CommonLogic.instance.checkOrder())
		CommonLogic.instance.buyOrder(() => attack(name));
}

function attack(attacked_name: string): void {
	sound.playEffect("33-Attack1.mp3");
	send(Protocol.C_2_S_REQUEST_BATLE_PVP, { attacked_name });
}
