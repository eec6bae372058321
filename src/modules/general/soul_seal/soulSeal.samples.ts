/*
 * Supplies named samples that bring the game into a state and then open a tab or view in it. Small
 * helpers pick seals, generals and a token from the loaded data by fixed ids. Samples that depend
 * on the server send their requests and wait for the answers before they open anything.
 */
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, needed, type Samples } from "#core/view/samples";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { DialogOpener } from "#utils/DialogOpener";
import { openTabIfAllowed, openView } from "#utils/ui";

const sealOf = (id: number) =>
	needed(app.staticData.soulSeal.getSoulSealById(id));
/**
 * The general whose soul the seal holds, who need not be the one wearing it.
 */
const ownerOf = (id: number) =>
	needed(app.role.soulSeal.getOrangeGeneral(sealOf(id).generalId));
/**
 * Takes the first item of the token type, whichever it is.
 */
const token = () =>
	needed(
		[...app.role.equipment.itemList.values()].find(
			({ type }) => type === ITEM_TYPE.ITEM_CAST_TOKEN,
		),
	);

export default {
	/** A general who wears another one's seal. */
	tab107: async () => {
		const [owner, wearer] = [ownerOf(16), ownerOf(1)];
		send(P.C_2_S_SOUL_SEAL_LEVEL_UP, { owerId: owner.id, materialInfo: [] });
		// The seal has to be awake before anyone can wear it, so the answer is awaited before the
		// next request.
		await answer(P.S_2_C_SOUL_SEAL_LEVEL_UP);
		// Seal 16 goes to the general of seal 1, which makes owner and wearer differ.
		send(P.C_2_S_SOUL_SEAL_EQUIP, { soulSealId: 16, userId: wearer.id });
		await answer(P.S_2_C_SOUL_SEAL_EQUIP);
		openTabIfAllowed(MOUDLE_TYPE.MODULE_SOUL_SEAL);
	},
	ORANGE_GENERAL_CHOOSE_SKILL_VIEW: () =>
		openView(V.ORANGE_GENERAL_CHOOSE_SKILL_VIEW, ownerOf(1)),
	// Seal 2 is offered to the general of seal 1, so the details deal with a seal that is not his
	// own.
	ORANGE_GENERAL_SKILL_DETAIL_VIEW: () =>
		openView(V.ORANGE_GENERAL_SKILL_DETAIL_VIEW, sealOf(2), ownerOf(1)),
	ORANGE_GENERAL_SKILL_EFFECT_VIEW: () =>
		openView(V.ORANGE_GENERAL_SKILL_EFFECT_VIEW, sealOf(1)),
	// Rank 3 decides the picture and skill, whatever rank the role has reached.
	ORANGE_GENERAL_SKILL_SHOW_VIEW: () =>
		openView(V.ORANGE_GENERAL_SKILL_SHOW_VIEW, { data: sealOf(1), rank: 3 }),
	ORANGE_GENERAL_SKILL_BREAK_VIEW: async () => {
		send(P.C_2_S_EXCLUSIVE_WEAPON_MATERIAL, {});
		// The break view counts drawings from this stock, so it opens only after the last of the
		// resources has arrived.
		await answer(P.S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END);
		openView(V.ORANGE_GENERAL_SKILL_BREAK_VIEW, sealOf(2), ownerOf(2));
	},
	DEMOTION_TOKEN_VIEW: () => openView(V.DEMOTION_TOKEN_VIEW, token()),
	// Unlike the soul seal views, this one is given the general's id and not the general.
	DEMOTION_TOKEN_CONFIRM_VIEW: () =>
		openView(V.DEMOTION_TOKEN_CONFIRM_VIEW, token(), ownerOf(1).id),
	DEMOTION_TOKEN_EXPLAIN_VIEW: () =>
		DialogOpener.showSpecialDialog(V.DEMOTION_TOKEN_EXPLAIN_VIEW),
} satisfies Samples;
