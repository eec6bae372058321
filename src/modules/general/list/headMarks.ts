/*
 * Decides which marks a general's head carries, and computes the conditions behind them.
 * GeneralHeadItem walks the table and shows a mark when the host's module type is listed and isDue
 * holds for the general. The conditions read the role's current state at each call, so a list has
 * to redraw after a change for its marks to be right.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { MavoPath } from "#config/MavoPath";
import {
	EQUIP_COUNT_TYPE,
	EQUIP_ICON_TYPE,
	HEAD_MODULE_TYPE,
} from "#core/enum/ItemEnum";
import { app } from "#framework/app";
import { TRANSFER_RULES } from "#rules/generalRules";

/** Hosts that show what a general wears and whether he fights. */
const OUTFITTERS = [
	HEAD_MODULE_TYPE.GENERAL_EQUIP,
	HEAD_MODULE_TYPE.GENERAL_EQUIP_EXCHANGE_LEFT,
	HEAD_MODULE_TYPE.GENERAL_EQUIP_EXCHANGE_RIGHT,
	HEAD_MODULE_TYPE.GENERAL_FORMATION,
	HEAD_MODULE_TYPE.GENERAL_BEAUTY_AUTO_SET,
	HEAD_MODULE_TYPE.BATTLE_PRE_FORMATION,
	HEAD_MODULE_TYPE.GENERAL_RECRUIT,
	HEAD_MODULE_TYPE.GENERAL_GENERAL,
];

/**
 * Both parts must hold: a mark that is due stays hidden in a host that isn't listed.
 */
interface Mark {
	readonly hosts: readonly HEAD_MODULE_TYPE[];
	readonly isDue: (general: GeneralData) => boolean;
}

/** The marks of a head, by the name of their node. */
export const HEAD_MARKS: Readonly<Record<string, Mark>> = {
	spEquipStatus: {
		hosts: OUTFITTERS,
		// Uses the same function that supplies the picture, so the mark can't be shown with an
		// empty path.
		isDue: (general) => equipmentIcon(general) !== "",
	},
	formationSp: {
		hosts: OUTFITTERS,
		isDue: ({ id }) => app.role.formation.generalInDefaultFormation(id),
	},
	mirrorSp: {
		hosts: [HEAD_MODULE_TYPE.GENERAL_RECRUIT, HEAD_MODULE_TYPE.GENERAL_DRILL],
		isDue: ({ mirror_id }) => mirror_id !== 0,
	},
	spExpire: {
		hosts: [HEAD_MODULE_TYPE.GENERAL_DRILL],
		isDue: ({ isDrilling }) => isDrilling,
	},
	sworn_redPoint: {
		hosts: [HEAD_MODULE_TYPE.GENERAL_RECRUIT, HEAD_MODULE_TYPE.GENERAL_GENERAL],
		isDue: hasUnseenBonds,
	},
	redPoint: { hosts: [HEAD_MODULE_TYPE.GENERAL_GENERAL], isDue: mayTransfer },
};

/** The picture that tells how much he wears; empty for nothing. */
export function equipmentIcon({ id }: GeneralData): string {
	// A general without an equipment record counts as wearing nothing.
	const worn = app.role.equipment.getEquipsByGeneralID(id)?.size ?? 0;
	const path = MavoPath.GENERAL_EQUIP_STATUS_ICON;
	// The larger count is tested first; the other way round, a general who reaches both would stop
	// at the plain path. Any lower count above 0 gets the third picture.
	if (worn >= EQUIP_COUNT_TYPE.EQUIP_COUNT_TYPE_3)
		return path + EQUIP_ICON_TYPE.EQUIP_ICON_TYPE_2;
	if (worn >= EQUIP_COUNT_TYPE.EQUIP_COUNT_TYPE_2) return path;
	return worn ? path + EQUIP_ICON_TYPE.EQUIP_ICON_TYPE_1 : "";
}

/**
 * The flag belongs to the whole role, so it switches this mark for all generals with bonds at
 * once.
 */
export function hasUnseenBonds({ sworn_data }: GeneralData): boolean {
	return app.role.showSwornRedPoint && sworn_data.size > 0;
}

/** Whether all is there that the next transfer of his soldiers asks for. */
export function mayTransfer(general: GeneralData): boolean {
	// The rule is found by the level of his first soldier. An unknown soldier, or a level without
	// a rule, means that no transfer is possible.
	const soldier = app.staticData.soldier.findItem(general.soldier_id_1);
	const rule = soldier && TRANSFER_RULES[soldier.level];
	// The limits are inclusive: a rule that asks for level 30 is met at exactly 30.
	return (
		!!rule &&
		general.level >= rule.level &&
		general.reincarnation_times >= rule.reincarnations &&
		app.role.money >= rule.money &&
		app.role.towerTierCount >= rule.floors
	);
}
