import { EQUIP_BIND_TYPE as Bind } from "#core/enum/ItemEnum";
import { EQUIPMENT_LOCK_TYPE as Lock } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lockOf } from "../../bag/Item";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import { itemOf } from "../items";

/** Seconds that a lock takes to open. */
const UNLOCK_TIME = 600;

/** A locked item can't be sold or demoted, and its lock opens slowly. */
export const locks = new Feature("locks");

locks.on(P.C_2_S_EQUIP_BIND, (role, { eqid, bind_type }) => {
	const item = itemOf(role, eqid);
	if (!item) return undefined;
	const lock = lockOf(item);
	if (bind_type === Bind.ADVANCE) item.lock = Lock.ADVANCE;
	else if (bind_type === Bind.NORMAL) item.lock = Lock.NORMAL;
	else if (lock === Lock.NORMAL || lock === Lock.ADVANCE) {
		item.lock = Lock.LOCKING;
		item.unlocksAt = clock.serverUTCTime + UNLOCK_TIME;
	}
	return reply(P.S_2_C_EQUIP_BIND, {
		eqid,
		leavetime: item.unlocksAt ?? 0,
		bindtype: lockOf(item),
	});
});
