/*
 * Opens each weapon screen in a state worth looking at, under the name by which the sample is
 * picked. The tab samples open a tab, wait until its content is there and then select something;
 * the others open a pop-up directly. They rely on a role whose list of weapons is not empty.
 */
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PickList } from "#core/look/PickList";
import { answer, needed, type Samples, until } from "#core/view/samples";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { openTabIfAllowed, openView } from "#utils/ui";
import { GeneralWeaponHeadItem } from "./GeneralWeaponHeadItem";
import { drawingName, roleWeapons } from "./roleWeapons";

/**
 * Read on each use, because the list depends on the role that is in play by then.
 */
const best = () => needed(roleWeapons()[0]);

export default {
	"tab77.rank": async () => {
		openTabIfAllowed(MOUDLE_TYPE.MOUDLE_GENERAL_PRIVATE_WEAPON);
		// The rows appear some time after the tab opens, so the second head is awaited before it
		// is tapped.
		(
			await until(
				() => app.ui.getView(V.COMMON_VIEW)?.node.all(GeneralWeaponHeadItem)[1],
			)
		).onClick();
	},
	"tab78.pieces": async () => {
		openTabIfAllowed(MOUDLE_TYPE.MOUDLE_EQUIP_PRIVATE_WEAPON);
		// Selecting has to wait for this answer as well as for the list itself.
		await answer(P.S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END);
		(
			await until(() => app.ui.getView(V.COMMON_VIEW)?.node.getBelow(PickList))
		).select(7);
	},
	CHILD_PURPLE_WEAPON_INFO_VIEW: () =>
		openView(V.CHILD_PURPLE_WEAPON_INFO_VIEW, best()),
	GENERAL_WEAPON_SKILL_DESC: () =>
		openView(V.GENERAL_WEAPON_SKILL_DESC, best(), 1),
	// Takes a skill from the table, so it shows without the weapon having gained it.
	EXCLUSIVE_WEAPON_SKILL_GOT_POP: () =>
		openView(V.EXCLUSIVE_WEAPON_SKILL_GOT_POP, needed(best().skillArr2[0])),
	EQUIP_WEAPON_DECOMPOSE: () =>
		openView(V.EQUIP_WEAPON_DECOMPOSE, { type: 1012, num: 7 }),
	EQUIP_WEAPON_REPLACE: () =>
		openView(
			V.EQUIP_WEAPON_REPLACE,
			lang("exWeapon.alart.replace.text0", drawingName(9)),
			"ExWeapon/common_piece_a.png",
			() => {},
		),
} satisfies Samples;
