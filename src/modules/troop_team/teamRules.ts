import type { TeamInfo } from "#cache/TroopTeam";
import { InviteType } from "#core/enum/ChatEnum";
import { TroopTeamLimitEnum } from "#core/enum/TroopTeamEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { colorText } from "#core/look/colors";
import { app } from "#framework/app";
import type { MapObject } from "#static_data/InstanceMap";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { describeRewards } from "#utils/describeRewards";
import { Goods } from "#utils/Goods";
import { warn } from "#utils/ui";

/** Whether the role has an attack and an order for a team of its own; tells the player why not. The first win over a foe is free. */
export function mayAttack(
	npc: MapObject,
	attacksLeft: number | undefined,
): boolean {
	if (!app.role.campaign.isNpcPass(npc.ident)) return true;
	if (attacksLeft === 0 && npc.qtyLimit) warn(lang("resource.occupyNoTimes"));
	else if (app.role.militaryOrder < 1) warn(lang("tower.enter.notice2"));
	else return true;
	return false;
}

export const limitName = (limit: number): string =>
	app.staticData.types.getTypesByKeyAndIdent("Team", limit)?.name ?? "";

/** The limits that a new team may have, "none" first. */
export const limitsFor = ({ Legion }: MapObject): number[] =>
	Object.values(app.staticData.types.getTypesByKey("Team"))
		.map(({ ident }) => ident)
		.filter(
			(limit) =>
				limit >= (Legion?.[0]?.teamType ?? 1) &&
				limit !== TroopTeamLimitEnum.CROPS,
		);

export const dropsOf = ({ DropItem = [] }: MapObject): CostInfoData[] =>
	DropItem.map(({ itemId }) => Goods.getCostInfo(Kind.EQUIPMENT, itemId));

export const rewardsOf = ({ Reward }: MapObject): CostInfoData[] =>
	describeRewards(Reward);

/** What a team's leader calls out, and how many have come so far. */
export function callOf(isFirst: number, members: number): string {
	const call = isFirst
		? lang("dialog.af.info9") + lang("dialog.af.info12")
		: lang("dialog.af.info14");
	return call + members + lang("dialog.af.info13");
}

/** The chat line that invites others into a team. */
export function invitationText(
	instanceId: number,
	npc: MapObject,
	team: TeamInfo,
	members: number,
): string {
	const goods = [...rewardsOf(npc), ...dropsOf(npc)].map(
		({ type, name, color }) =>
			`<font color='${type === Kind.MILITARY ? "#FFFFCC" : colorText(color)}'>${name}</font> `,
	);
	const link = [
		InviteType.COPY_BATTLE,
		instanceId,
		team.server_id,
		team.create_id,
		npc.ident,
		team.corps_id,
		team.country_limit,
		team.limit_level,
	];
	return `${npc.name}(Lv.${npc.level}  ${goods.join("")})${callOf(team.is_first, members)}multibattle.label.attackLink${link.join(",")},`;
}
