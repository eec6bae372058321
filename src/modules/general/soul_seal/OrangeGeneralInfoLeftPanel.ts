/*
 * Shows the picked seal's state and offers what can be done with it: wake, raise, break, or change
 * what its general wears. `show` first settles whether a gate or a missing general blocks
 * everything, then whether the seal is awake, and sets each part's visibility from that. Only with
 * a general and no block does it go on to `drawWorn` and `offerStep`. A break opens its own view,
 * while waking and raising are paid for right here.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { PayButton } from "#core/common/PayButton";
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { PushButton } from "#core/look/PushButton";
import { Stars } from "#core/look/Stars";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { drawSkill } from "#modules/general/stepGains";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang, langById } from "#static_data/lang";
import type { SoulSealData } from "#static_data/SoulSealData";
import { Goods } from "#utils/Goods";
import { StringUtil } from "#utils/StringUtil";
import { type PaidAction, spend } from "#utils/spend";
import { openView } from "#utils/ui";
import { currentSkill, drawSoulSeal } from "./soulSealLooks";

const { INSIGHT_ORANGE, SOUL_SEAL_LV_1_2, SOUL_SEAL_LV_3_5 } =
	SUPREMACY_FUNTION_TYPE;
/** The ranks above this one have a gate of their own. */
const LAST_LOW_RANK = 2;

const isOpen = (gate: number) => app.role.supremacy.isFunctionOpen(gate);

/** A soul seal with its next step, and the seal that its general wears. */
export class OrangeGeneralInfoLeftPanel extends Component {
	show(seal: SoulSealData): void {
		const { node } = this;
		const { soulSeal } = app.role;
		const general = soulSeal.getOrangeGeneral(seal.generalId);
		// The gate comes before the missing general. An empty tip means that neither stands in the
		// way, and the rest of the method relies on that.
		const tip = gateTip() ?? (general ? "" : lang("soulseal.txt.20132"));
		// A true answer from `checkSoulSealActive` counts as a seal still to be woken, hence the
		// negation. A blocked seal is not awake either, so its rank is taken as 0.
		const isAwake = !tip && !soulSeal.checkSoulSealActive(seal.ident);
		const rank = isAwake ? soulSeal.getSoulSealRank(seal.ident) : 0;
		const mayBreak = isAwake && soulSeal.checkSoulSealBreak(seal.ident);
		const mayRise = isAwake && soulSeal.checkSoulSealLevelUp(seal.ident);
		drawSoulSeal(node.need("stand"), seal, rank);
		const stars = node.part("stand/stars", Stars);
		stars.node.active = node.need("worn").active = isAwake;
		// Levels count from 1 and stars from 0: a seal at level 1 passes 0 lit stars.
		stars.show(
			soulSeal.getSoulSealLevel(seal.ident) - 1,
			app.staticData.soulSealStruct.getMaxLevel(rank),
		);
		node.part("tips", RichText).text = tip;
		node.need("sleeps").active = !tip && !isAwake;
		// One button serves both waking and raising, so it shows for a sleeping seal as well as
		// for one that can rise.
		node.need("btnStep").active = !tip && (!isAwake || mayRise);
		node.need("btnBreak").active = mayBreak;
		node.need("full").active = isAwake && !mayBreak && !mayRise;
		// Visibility is already settled above, so leaving here still hides the step and break
		// buttons of a blocked seal.
		if (!general || tip) return;
		this.drawWorn(general);
		this.offerStep(seal, general, rank);
		node.part("btnBreak", Button).onClick(() => {
			// Breaking from rank 2 leads to the first rank behind the later gate, so that gate is
			// asked there. From other ranks the view opens without a check.
			if (rank !== LAST_LOW_RANK || isOpen(SOUL_SEAL_LV_3_5))
				openView(V.ORANGE_GENERAL_SKILL_BREAK_VIEW, seal, general);
		});
		// Asked for ahead of the break view, whose rows count the drawings held.
		if (mayBreak) send(P.C_2_S_EXCLUSIVE_WEAPON_MATERIAL, {});
	}

	/** At rank 0 the step wakes the seal. */
	private offerStep(
		seal: SoulSealData,
		general: GeneralData,
		rank: number,
	): void {
		const ranks = app.staticData.soulSealStruct;
		const jade = ranks.getBreakCostByRank(0)?.unlockCost ?? 0;
		// A function rather than a fixed value, so each call prices the step by the level of that
		// moment and names the jade lacking then. With a cost of 100 and 70 held, the refusal
		// names 30. Rank and jade cost stay those of the last `show`.
		const action = (): PaidAction => ({
			price: rank
				? {
						kind: Kind.EW_STONE,
						amount: ranks.getCostByLvl(
							rank,
							app.role.soulSeal.getSoulSealLevel(seal.ident),
						),
					}
				: { kind: Kind.SOULJADE, amount: jade },
			refusal: rank
				? lang("soulseal.txt.20137")
				: lang(
						"soulseal.txt.20142",
						jade - Goods.getResourceNum(Kind.SOULJADE),
					),
			target: general.id,
			// The same message also carries a break; here the material list is empty because a
			// plain step takes no drawings.
			run: () =>
				send(P.C_2_S_SOUL_SEAL_LEVEL_UP, {
					owerId: general.id,
					materialInfo: [],
				}),
		});
		const button = this.node.part("btnStep", PayButton);
		button.text = rank ? "升级" : "激活";
		button.offer(action);
		button.onClick(() => {
			// Ranks 0 to 2 ask the first gate, so waking falls under it too; from rank 3 on the
			// second one counts.
			if (isOpen(rank > LAST_LOW_RANK ? SOUL_SEAL_LV_3_5 : SOUL_SEAL_LV_1_2))
				spend(action);
		});
	}

	private drawWorn(general: GeneralData): void {
		const { soulSeal } = app.role;
		const row = this.node.need("worn");
		// Looked up by the general's family key, because he may wear a seal other than the one on
		// show.
		const worn = soulSeal.getSoulSealInfoByFamilyKay(general.familyKey);
		const seal = worn && app.staticData.soulSeal.getSoulSealById(worn.id);
		drawSkill(
			row.part("cell", ItemCell),
			seal ? currentSkill(seal) : undefined,
		);
		if (!seal) row.part("cell/name", Label).text = "未佩戴魂印";
		row.need("add").active = !seal;
		// Without a worn seal there is nothing to mismatch, so the mark stays off.
		row.need("unfit").active =
			!!worn && !soulSeal.checkBattleSoldier(worn, general);
		// Shared by the row and its button, so a tap on either leads to the same choice.
		const choose = () => openView(V.ORANGE_GENERAL_CHOOSE_SKILL_VIEW, general);
		row.ensure(Button).onClick(choose);
		const change = row.part("btnChange", PushButton);
		change.text = seal ? "更换" : langById(20126);
		change.onClick(choose);
	}
}

/** Names the stage that orange generals still wait for. */
function gateTip(): string | undefined {
	if (app.role.supremacy.isFunctionOpen(INSIGHT_ORANGE, false))
		return undefined;
	// The task gives the stage's name and number; if none is found, a general hint takes its
	// place.
	const task = app.staticData.supremacy.getTaskByFuntion({
		type: INSIGHT_ORANGE,
	});
	const red = (text: string | number) =>
		StringUtil.rich(String(text), colors.shortage);
	return task
		? lang("supremacy.task.text_10", red(task.name), red(task.ident))
		: "将武将顿悟至橙色解锁魂印";
}
