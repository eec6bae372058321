import { MavoPath } from "#config/MavoPath";
import { CampaignTypeEnum, NpcTypeEnum } from "#core/enum/CampaignEnum";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import type { MapObject, Troop } from "#static_data/InstanceMap";
import { lang } from "#static_data/lang";
import type { CampaignCfgRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";
import { withoutExtension } from "#utils/withoutExtension";

/** What the server says of a foe: attacks left and paid, and the best grade. */
export type NpcInfo = ReceivedRecord<typeof P.S_2_C_INSTANCE_NPCINFO>;

/** What the screens before a fight need of a campaign, an elite one too. */
export type CampaignRecord = Pick<CampaignCfgRow, "ident" | "type"> &
	Partial<Pick<CampaignCfgRow, "Buffs">>;

export function faceOf(npc: MapObject, kind: number): string {
	const file = kind === CampaignTypeEnum.ELITE ? npc.GeneralIcon : npc.headIcon;
	return picturePath(file);
}

export function traitsOf({ type }: MapObject, troop?: Troop) {
	const shown = type === NpcTypeEnum.CROPS ? undefined : troop;
	return {
		hasMasterSkill: (shown?.masterSkill ?? 0) > 0,
		isFast: (shown?.fastAttack ?? 0) > 0,
	};
}

/** The first buffs that a campaign gives its foes, with their rows; those without one are left out. */
export function buffsOf({ Buffs }: CampaignRecord, most?: number) {
	return (Buffs?.[0]?.Buff ?? [])
		.slice(0, most)
		.flatMap(({ buffType, tooltip }) => {
			const row = app.staticData.types.geBuffTypeData(buffType);
			return row ? [{ tooltip, row }] : [];
		});
}

export const buffPicture = ({ buffIcon }: { buffIcon: string }): string =>
	MavoPath.IMAGES_RES_TYPE + withoutExtension(buffIcon).toUpperCase();

/** The troop's four soul attributes, and what each changes; none unless it has all of them. */
export function soulsOf(
	troop: Troop,
): [name: string, effect: string, value: string][] {
	const { rosefinchSoul: rosefinch, tigerSoul: tiger, rocSoul: roc } = troop;
	const percent = (share: number) => Math.round(share * 10_000) / 100;
	const [dragon, basalt] = [
		percent(troop.dragonSoul),
		percent(troop.basaltSoul),
	];
	const hasAll =
		dragon > 0 && basalt > 0 && rosefinch > 0 && (tiger > 0 || roc > 0);
	if (!hasAll) return [];
	return [
		[lang("lk.army5"), lang("bug.other65"), `+${dragon}%`],
		[lang("lk.army6"), lang("bug.other66"), `+${rosefinch}`],
		[
			lang(roc > 0 ? "lk.army9" : "lk.army7"),
			lang("bug.other67"),
			`+${tiger > 0 ? tiger : roc}`,
		],
		[lang("lk.army8"), lang("bug.other68"), `-${basalt}%`],
	];
}
