/*
 * Shows the list of elite troops beside the details of the selected one. Selecting, an update
 * event, a change of goods and the end of a countdown all lead to the same full draw. That draw
 * looks the troop up by id in the command role data, so the screen follows the data without a
 * copy. What a button offers is worked out in the drawing for its look and again at the tap for
 * its effect.
 */
import type { CommandSkillData } from "#cache/command/CommandSkillData";
import type { CommandSoldierData } from "#cache/command/CommandSoldierData";
import { CountryFlag } from "#core/common/CountryFlag";
import { GoodsLine } from "#core/common/GoodsLine";
import { BattleSideEnum } from "#core/enum/BattleEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { PickList } from "#core/look/PickList";
import { PushButton } from "#core/look/PushButton";
import { onTaps } from "#core/view/lookup";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Squad } from "#modules/battle/army/Squad";
import { ratesOf } from "#modules/general/soldiers/eliteTroops";
import { SoldierRates } from "#modules/general/soldiers/SoldierRates";
import { lang, langById } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { canPay } from "#utils/price";
import { type PaidAction, spend } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { CommandArmyItem } from "./CommandArmyItem";
import { CommandSkillItem } from "./CommandSkillItem";
import { trainingOf } from "./training";

/**
 * The id of the text shown for a skill that can't rise further.
 */
const AT_TOP = 7801;

/** The elite troops: unlocks, trains and resets them, and leads to their skills. */
export class CommandInfoUI extends ViewBase {
	/**
	 * The id of the soldier whose squad is on display, 0 before the first.
	 */
	private shownSoldier = 0;

	override onLoad(): void {
		const { list } = this;
		// Unlocked troops come first, then the higher level, then the lower id: an unlocked one at
		// level 3 stands before a locked one at level 5. The order is fixed here, so rows don't
		// jump when a level changes.
		const troops = [...app.role.command.soldiersMap.values()].sort(
			(a, b) =>
				Number(b.lockStatus) - Number(a.lockStatus) ||
				b.level - a.level ||
				a.id - b.id,
		);
		list.onRow((row, id) => {
			const troop = app.role.command.soldiersMap.get(id);
			if (troop) row.ensure(CommandArmyItem).show(troop);
		});
		list.onSelect(() => this.draw());
		list.selectedIndex = 0;
		list.setData(troops.map(({ id }) => id));
		onTaps(this.node, { btnPosHelp: () => openView(V.COMMAND_POS_HELP_VIEW) });
		listen(this, EventEnum.COMMAND_UPDATE_INFO_UI_EVENT, () => this.draw());
		onGoodsChange(this, () => this.draw());
		this.draw();
	}

	private get body(): SceneNode {
		return this.node.need("body");
	}

	/** It holds ids, and keeps its order while the tab is open. */
	private get list(): PickList<number> {
		return this.body.part("list", PickList<number>);
	}

	private draw(): void {
		const { body, list } = this;
		const { soldiersMap, leftUnclokPos, allUnclokPos } = app.role.command;
		const troop = soldiersMap.get(list.picked ?? 0);
		// Comes before the list and the details are drawn, so that all of them read the troop
		// after this call.
		troop?.finishTraining();
		list.redraw();
		body.part("places", Label).text = `${leftUnclokPos}/${allUnclokPos}`;
		// Without a selected troop the list and the count of places are still drawn, but the
		// details are left as they were.
		if (!troop) return;
		this.drawTroop(troop);
		this.drawTraining(troop);
		this.drawReset(troop);
	}

	private drawTroop(troop: CommandSoldierData): void {
		const { body } = this;
		body.part("title/name", Label).text = troop.name;
		body.part("title/flag", CountryFlag).country = troop.row.campId;
		body.part("rates", SoldierRates).show(ratesOf(troop));
		onTaps(body, {
			btnHelp: () => openView(V.COMMAND_SOLDIER_DESC_HELP_VIEW, troop),
			btnSpeed: () => openView(V.COMMAND_LEVEL_SPEED_VIEW, troop),
		});
		// Draws are frequent, for instance at each change of goods, so the squad is shown again
		// only when another soldier is selected.
		if (this.shownSoldier !== troop.soliderId)
			body.part("squad", Squad).show(troop.soliderId, BattleSideEnum.LEFT);
		this.shownSoldier = troop.soliderId;
		for (const [i, item] of body
			.need("skills")
			.all(CommandSkillItem)
			.entries()) {
			const skill = troop.skillsArray[i];
			item.show(skill);
			// A troop may have fewer skills than there are items; the tap on such an item does
			// nothing.
			item.node.ensure(Button).onClick(() => skill && openSkill(troop, skill));
		}
	}

	private drawTraining(troop: CommandSoldierData): void {
		const { body } = this;
		// A string here is the reason why no training is offered. It leaves the cost empty and the
		// button not ready.
		const training = trainingOf(troop);
		const button = body.part("btnUpgrade", PushButton);
		const isOffered = typeof training !== "string";
		button.text = lang(
			troop.lockStatus ? "generalAppoint.upgrade" : "dialog.rebuild.text5",
		);
		button.isReady = isOffered && canPay(training.price);
		// Only the id is kept, so the tap works with the troop and the price of that moment and
		// not with those drawn.
		button.onClick(() => spend(() => offerOf(troop.id)));
		body.part("cost", GoodsLine).showPrice(isOffered ? training.price : []);
		body.need("training").active = troop.timeLeft > 0;
		body.part("training/title", Label).text = troop.isUnlocking
			? "解锁中"
			: "训练中";
		body
			.part("training/time", Countdown)
			.run(() => troop.timeLeft, { onEnd: () => this.draw() });
	}

	private drawReset(troop: CommandSoldierData): void {
		const { command } = app.role;
		const button = this.body.part("btnReset", PushButton);
		const cooling = this.body.part("resetTime", Countdown);
		// The waiting time belongs to the command data and not to a troop, so one reset holds back
		// all of them.
		cooling.node.active = command.resetTimeLeft > 0;
		cooling.run(() => command.resetTimeLeft, { onEnd: () => this.draw() });
		button.isReady = troop.level > 1 && !command.resetTimeLeft;
		// The tap is handled even when the button isn't ready, to tell the reason. The waiting
		// time is checked first, so a troop at level 1 hears of its level only once that time is
		// over.
		button.onClick(() => {
			if (command.resetTimeLeft)
				warn(
					lang("command.tip23", DateTimeUtil.downTime(command.resetTimeLeft)),
				);
			else if (troop.level <= 1) warn("精锐达到2级后才能重置");
			else openView(V.COMMAND_RESET_REWARD_VIEW, troop);
		});
	}
}

function offerOf(id: number): PaidAction | string | null {
	const troop = app.role.command.soldiersMap.get(id);
	const training = troop ? trainingOf(troop) : null;
	// The second check is needed because typeof null is also "object". A refusal text, or null for
	// an unknown id, passes through unchanged.
	return typeof training === "object" && training
		? { ...training, listsPrice: true, askFirst: true }
		: training;
}

/**
 * The lock is checked before the top level, so a troop that is locked or still unlocking gets the
 * unlock hint even for a skill at its maximum. Only a skill that can rise opens the upgrade view.
 */
function openSkill(troop: CommandSoldierData, skill: CommandSkillData): void {
	if (!troop.lockStatus || troop.isUnlocking)
		openView(V.COMMAND_NEXT_SKILL_VIEW, skill, "解锁该精锐后可提升技能");
	else if (skill.maxStatus)
		openView(V.COMMAND_NEXT_SKILL_VIEW, skill, langById(AT_TOP));
	else
		openView(
			V.COMMAND_SKILL_UPGRADE_VIEW,
			skill,
			troop.getNextSkillInfo(skill),
		);
}
