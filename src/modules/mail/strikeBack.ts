import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { CommonLogic } from "#utils/CommonLogic";
import { marchOut, SOLDIERS_LEVEL, soundAttack } from "#utils/marches";
import { spend } from "#utils/spend";

/** Attacks the named player in return. After the question about soldiers, the purchase of orders may be offered too. */
export function strikeBack(name: string): void {
	const attack = () => {
		soundAttack();
		send(P.C_2_S_REQUEST_BATLE_PVP, { attacked_name: name });
	};
	const offer = () => ({ target: name, run: attack });
	marchOut(
		SOLDIERS_LEVEL,
		() => spend(offer),
		() => {
			if (app.role.militaryOrder > 0) attack();
			else
				CommonLogic.instance.buyOrder(
					attack,
					(price) => lang("sysset.notice.text19") + price,
				);
		},
	);
}
