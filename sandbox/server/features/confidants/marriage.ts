import { ReportFieldTypeEnum } from "#core/enum/BattleReportEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../../Feature";
import { fight } from "../../fight/fight";
import { fairArmy } from "../../fight/foes";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { armyOf } from "../generals/army";
import { sendPower } from "../generals/power";
import { allFormations } from "./formations";
import {
	bondOf,
	household,
	isConfidant,
	personRow,
	release,
} from "./household";
import { dismiss, infoRecord } from "./search";

/** Dear levels from which her family is asked, and from which it always agrees. */
const ASKED_FROM = 30;
const SURE_FROM = 80;
/** Her kinsmen, who try the suitor; they don't fight in earnest. */
const KINSMEN = [9101, 9102, 9107];
const GENTLY = { attack: 0.6, soldiers: 0.6 };

/** Proposals, and the contest with the bride's family. */
export const marriage = new Feature("marriage", {
	today: () => ({
		asked: [] as number[],
		/** She whose family has just agreed. */
		promised: 0,
	}),
});

/** Offers a proposal to a role without a wife, once a day for each confidant. */
export function proposalAfterTalk(role: Role, npcId: number): Reply[] {
	const state = marriage.of(role);
	const { level } = bondOf(role, npcId);
	if (!mayMarry(role, npcId) || level < ASKED_FROM) return [];
	if (state.asked.includes(npcId)) return [];
	const agrees = role.game.dice.chance(level / SURE_FROM);
	state.asked.push(npcId);
	state.promised = agrees ? npcId : 0;
	return [
		reply(P.S_2_C_CONFIDANT_MARRY_PROMISE, { ret: Number(agrees), npcId }),
	];
}

marriage.on(P.C_2_S_CONFIDANT_MARRY, (role, { ret }) => {
	const state = marriage.of(role);
	const npcId = state.promised;
	state.promised = 0;
	if (ret !== 1 || !mayMarry(role, npcId)) return undefined;
	const name = `${personRow(npcId)?.name}的族人`;
	const { isWon, reportId } = fight(
		role.game,
		armyOf(role),
		fairArmy({ name, level: role.level, generals: KINSMEN }, GENTLY),
		{ fieldType: ReportFieldTypeEnum.PVE },
	);
	const outcome = reply(P.S_2_C_CONFIDANT_MARRY, {
		ret: Number(isWon),
		npcId,
		reportId,
	});
	if (!isWon) return outcome;
	household.of(role).wife = npcId;
	release(role, npcId);
	dismiss(role, npcId);
	sendPower(role);
	return [outcome, infoRecord(role), allFormations(role)];
});

const mayMarry = (role: Role, id: number) =>
	!household.of(role).wife && isConfidant(role, id);
