/*
 * Runs the panel of a general's two soldiers, or of his elite troop, with the buttons that change
 * them. The selected general is kept in a field, and draw rebuilds the panel from him whenever he,
 * the generals' values or the soul seals change. Buttons are bound once and look up the general at
 * the press. Choosing another fighting soldier sends a request and leaves a wish, which is
 * compared with a later message of the server to tell success from refusal.
 */
import type { CommandSoldierData } from "#cache/command/CommandSoldierData";
import type { GeneralData } from "#cache/general/GeneralData";
import { EventEnum } from "#core/enum/EventEnum";
import { GeneralUpdateEnum } from "#core/enum/GeneralEnum";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { SOLDIER_LEVEL } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { ItemCell } from "#core/look/ItemCell";
import { PushButton } from "#core/look/PushButton";
import {
	listen,
	onGeneralsChange,
	receive,
	tellOutcome,
} from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import type { SceneNode } from "#engine/SceneNode";
import { sound } from "#engine/Sound";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { mayTransfer } from "#modules/general/list/headMarks";
import { onGeneralSelected } from "#modules/general/list/onGeneralSelected";
import type { MessageValues } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { tellRefusal } from "#utils/refusal";
import { openView, toast, warn } from "#utils/ui";
import {
	chooseTroop,
	goToTroops,
	mayCommand,
	ratesOf,
	troopOf,
} from "./eliteTroops";
import { descriptionOf, SoldierCard, soldierRow } from "./SoldierCard";
import { SoldierRates } from "./SoldierRates";
import { TRANSFER_FAILURES, transferSoldiers } from "./transfer";

/**
 * A field's place here is also the number of its card, selecteNode/0 or selecteNode/1.
 */
const PAIR = ["soldier_id_1", "soldier_id_2"] as const;
/** A soul seal's skill on the soldier who doesn't fight. */
const IDLE_SEAL = "#78a3a1";
const SKILL_QUALITY = 6;

/** The two soldiers of the selected general, or the elite troop that he commands. */
export class GeneralSoldierInfoUI extends Component {
	private general?: GeneralData;
	/** Whom the player has sent into battle; the server tells of it among other values of generals. */
	private wish?: MessageValues<typeof P.C_2_S_GENARAL_SET_BATTLE_SOLDIER>;

	override onLoad(): void {
		onGeneralSelected(this, HEAD_MODULE_TYPE.GENERAL_GENERAL, (general) => {
			this.general = general;
			this.draw();
		});
		onGeneralsChange(this, () => this.draw());
		listen(this, EventEnum.SOUL_SEAL_EQUIP, () => this.draw());
		receive(this, P.S_2_C_SOUL_SEAL_INFO, () => this.draw());
		receive(this, P.S_2_C_TRANSFER_SOLDIER_RES, ({ ret, general_id }) => {
			// A ret of 0 is success; the outcome handler below deals with other values and picks
			// the refusal by failed_type.
			if (ret === 0) this.showTransfer(general_id);
		});
		tellOutcome(P.S_2_C_TRANSFER_SOLDIER_RES, ({ ret, failed_type }) => {
			if (ret) tellRefusal(TRANSFER_FAILURES[failed_type]);
		});
		tellOutcome(P.S_2_C_UPDATE_GENARALINFO, ({ values }) => {
			const { wish } = this;
			// The message can carry several values, so only a battle soldier of the wished general
			// counts. Without a wish the wanted id is undefined and no general matches.
			const told = values.find(
				({ general_id, type }) =>
					general_id === wish?.general_id &&
					type === GeneralUpdateEnum.BATTLE_SOLDIER,
			);
			if (!told) return;
			// Cleared so that a later message isn't judged by an old wish; the local copy still
			// serves the comparison below.
			this.wish = undefined;
			if (told.value === wish?.soldier_id) toast(lang("soldier.change"));
			else tellRefusal();
		});
		this.bind();
	}

	override onEnable(): void {
		this.draw();
	}

	private bind(): void {
		// The general is read at the press, not at the binding, so one binding serves whoever is
		// selected. Before anyone is, a press does nothing.
		const on = (path: string, run: (general: GeneralData) => void) =>
			this.node
				.part(path, Button)
				.onClick(() => this.general && run(this.general));
		for (const [i, field] of PAIR.entries())
			on(`selecteNode/${i}`, (general) => this.choose(general, general[field]));
		on("commandBtn", chooseTroop);
		on("commandHead", () => this.draw());
		on("commandNode/selectBtn", chooseTroop);
		on("commandNode/goBtn", goToTroops);
		on("noCommandNode/skinBtn", (general) =>
			openView(V.GENERAL_SKIN_LIST_VIEW, general),
		);
		on("noCommandNode/resetBtn", (general) => {
			if (!mayRebuild(general)) warn(lang("general.soldier.reset.tip.1"));
			else openView(V.GENERAL_SOLDIER_RESET_VIEW, general);
		});
		// The first soldier's level decides here, while draw shows this button by the level of the
		// fighting one, so the warning can still come up.
		on("noCommandNode/intensifyBtn", (general) => {
			if (levelOf(general.soldier_id_1) < SOLDIER_LEVEL.LVL_MAX)
				warn(lang("general.army.strong.1"));
			else openView(V.GENERAL_INTENSIFY_VIEW, general);
		});
		on("noCommandNode/transferBtn", transferSoldiers);
	}

	private choose(general: GeneralData, soldier_id: number): void {
		const { id: general_id } = general;
		// While a troop is in command neither soldier can be sent to fight, and the one who
		// already fights needs no request. The tapped soldier is described in each of these cases.
		if (troopOf(general)) warn(lang("command.tip27"));
		else if (soldier_id !== general.battle_soldier_id) {
			// Set before sending, so that the wish is there when the answer comes; the request
			// carries the very values that are compared later.
			this.wish = { general_id, soldier_id };
			send(P.C_2_S_GENARAL_SET_BATTLE_SOLDIER, this.wish);
		}
		this.describe(soldier_id);
	}

	private showTransfer(generalId: number): void {
		sound.playEffect("19-Transfer");
		// The answer may concern a general who is no longer selected; then there is the sound but
		// no flash.
		if (generalId === this.general?.id) this.node.part("flash", Flash).play();
		this.draw();
	}

	private draw(): void {
		const { general, node } = this;
		// Stands before the return below, since these marks don't depend on a general.
		node.need("commandBtn/add").active = mayCommand();
		node.need("commandBtn/tipNode").active = !mayCommand();
		node.need("selecteNode").active = !!general;
		if (!general) return;
		const troop = troopOf(general);
		for (const [i, field] of PAIR.entries()) {
			const card = node.need(`selecteNode/${i}`);
			const isFighting = general[field] === general.battle_soldier_id;
			card.ensure(SoldierCard).show(soldierRow(general[field]));
			// With a troop in command neither card is marked, though isFighting still sets the
			// colour of the seal's text.
			for (const mark of ["on", "fights"])
				card.need(mark).active = isFighting && !troop;
			drawSeal(card, sealSkillOf(general, general[field]), isFighting);
		}
		node
			.part("soldiers", ProgressBar)
			.show(
				app.role.general.getGeneralCurrentSoldiers(general),
				general.max_soldiers,
			);
		node.need("commandBtn").active = !troop;
		node.need("commandHead").active = !!troop;
		node.need("commandNode").active = !!troop;

		const buttons = node.need("noCommandNode");
		// The fighting soldier's level picks one of two buttons: reinforcement at the top level,
		// transfer below it.
		const isTop = levelOf(general.battle_soldier_id) >= SOLDIER_LEVEL.LVL_MAX;
		buttons.active = !troop;
		buttons.need("intensifyBtn").active = isTop;
		buttons.need("transferBtn").active = !isTop;
		buttons.part("resetBtn", PushButton).isReady = mayRebuild(general);
		const isDue = mayTransfer(general);
		buttons.part("transferBtn", PushButton).isReady = isDue;
		buttons.need("transferBtn/redpoint").active = isDue;

		// A redraw goes back to the fighting soldier, even if the player was reading about the
		// other one.
		if (troop) this.describeTroop(troop);
		else this.describe(general.battle_soldier_id);
	}

	private describe(soldierId: number): void {
		const { node } = this;
		const soldier = soldierRow(soldierId);
		node.part("nameLb", Label).text = soldier?.name ?? "";
		node.part("descLb", Label).text = descriptionOf(soldier);
		// Hides the skills that describeTroop may have left showing.
		node.need("skillNode").active = false;
		node.part("infoNode", SoldierRates).show(soldier);
	}

	private describeTroop(troop: CommandSoldierData): void {
		const { node } = this;
		node.part("commandHead/iconSp", Sprite).replaceBy(troop.soliderIcon);
		node.part("commandHead/nameLb", Label).text = troop.name;
		node.part("nameLb", Label).text = troop.name;
		node.part("descLb", Label).text = "";
		node.need("skillNode").active = true;
		node.part("infoNode", SoldierRates).show(ratesOf(troop));
		for (const [k, skill] of troop.skillsArray.entries()) {
			const frame = node.need(`skillNode/spSkillFrame${k}`);
			frame
				.ensure(ItemCell)
				.setFields({ quality: SKILL_QUALITY, picture: skill.icon });
			frame.part("lblLv", Label).text = `Lv. ${skill.skillLvl}`;
			// The window gets the skill and the one that follows it; once maxStatus is set there
			// is no following skill to ask the troop for.
			frame
				.ensure(Button)
				.onClick(() =>
					openView(
						V.COMMAND_CUR_SKILL_VIEW,
						skill,
						skill.maxStatus ? undefined : troop.getNextSkillInfo(skill),
					),
				);
		}
	}
}

/** A soldier whom the table doesn't know is held back by no level. */
const levelOf = (soldierId: number) =>
	soldierRow(soldierId)?.level ?? SOLDIER_LEVEL.LVL_MAX;

/**
 * Needs a first soldier above LVL_0. Through levelOf, an id without a row counts as LVL_MAX.
 */
const mayRebuild = ({ soldier_id_1 }: GeneralData) =>
	levelOf(soldier_id_1) > SOLDIER_LEVEL.LVL_0;

/** The name of the skill that his soul seal gives this soldier; empty for none. */
function sealSkillOf({ familyKey }: GeneralData, soldierId: number): string {
	// While isSupremacySkill holds, no seal skill is named, and the empty text makes drawSeal hide
	// the seal. A soldier without a row is looked up as type 0.
	const { soulSeal, supremacy } = app.role;
	return supremacy.isSupremacySkill
		? ""
		: soulSeal.skillFor(familyKey, soldierRow(soldierId)?.type ?? 0);
}

/**
 * An empty skill hides the whole seal node; the label is still set, so no text of an earlier
 * soldier stays behind.
 */
function drawSeal(card: SceneNode, skill: string, isFighting: boolean): void {
	card.need("nodeSoulSeal").active = skill !== "";
	card
		.part("nodeSoulSeal/lblSkillName", Label)
		.setFields({ text: skill, color: isFighting ? colors.title : IDLE_SEAL });
}
