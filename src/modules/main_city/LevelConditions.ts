/*
 * Shows the campaign and building conditions of a level and tells callers when the campaign one is
 * settled. `check` stores the conditions, asks the server about the foe if there is a fight, and
 * draws; the answer arrives as INSTANCE_PASS_NPC, redraws and runs the waiting job. `wanted` and
 * `isKnown` drive all drawing, and `foe` is set as a by-product of it, so it must be read after a
 * draw.
 */
import {
	conditionsOf,
	isMet,
	type LevelCondition,
} from "#cache/city/levelConditions";
import { EventEnum } from "#core/enum/EventEnum";
import { LevelLimitTypeEnum } from "#core/enum/GameEnum";
import { colors } from "#core/look/colors";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { enterCampaign } from "#utils/Jumps";
import { titleOf } from "./levelUpChecks";

const { CAMPAIGN, BUILD } = LevelLimitTypeEnum;

/** What the main city needs for its next level besides silver, and what of that is done. */
export class LevelConditions extends Component {
	/** Names the foe who must be beaten first, once the server has told that he stands. */
	foe = "";

	private wanted: readonly LevelCondition[] = [];
	/**
	 * True before any `check` and for levels without a fight, so that `whenKnown` then runs its
	 * job at once.
	 */
	private isKnown = true;
	private waiting: (() => void) | null = null;

	override onAdd(): void {
		listen(this, EventEnum.INSTANCE_PASS_NPC, () => this.takeAnswer());
	}

	override onLoad(): void {
		this.node
			.part("rows/campaign/to_campaign_btn", Button)
			.onClick(() => this.enterCampaign());
	}

	/** Shows what this level needs; beaten foes must be asked for first. */
	check(level: number): void {
		this.foe = "";
		this.wanted = conditionsOf(level);
		const fight = this.find(CAMPAIGN);
		// Set before the request, so that an answer, however early, is not overwritten.
		this.isKnown = !fight;
		if (fight) app.role.campaign.requestInstancePassedNpc(fight.value0);
		this.draw();
	}

	/** Runs the job once `foe` can be trusted. Only the last job waits. */
	whenKnown(job: () => void): void {
		if (this.isKnown) job();
		else this.waiting = job;
	}

	private takeAnswer(): void {
		const { waiting } = this;
		this.isKnown = true;
		// Cleared before the job runs, so a job may queue another one without losing it. The draw
		// comes first because it sets `foe`, which the job reads.
		this.waiting = null;
		this.draw();
		waiting?.();
	}

	private find(kind: LevelLimitTypeEnum): LevelCondition | undefined {
		return this.wanted.find(({ type }) => type === kind);
	}

	private draw(): void {
		const [fight, building] = [this.find(CAMPAIGN), this.find(BUILD)];
		this.node.active = this.wanted.length > 0;
		this.drawFight(fight);
		// Without a building condition this is undefined, and `write` falls back on its empty
		// default text.
		const text =
			building &&
			lang("maincity.info.3", titleOf(building.value0), building.value1);
		this.write("building", building, text);
		this.row("building/check_mark_icon").active = this.isDone(building);
	}

	private drawFight(fight: LevelCondition | undefined): void {
		this.row("campaign/check_task_icon").active = this.isDone(fight);
		this.row("campaign/to_campaign_btn").active =
			fight !== undefined && this.isKnown && !isMet(fight);
		this.write("campaign", fight);
		if (!fight) return;
		// Written at once with the general word for the foe, so `foe` is right before the map has
		// loaded; the proper name replaces it later.
		this.nameFoe(fight, "");
		void foeOf(fight).then((name) => {
			// By then the component may be gone or `check` may have stored other conditions; a
			// late name must not overwrite their row.
			if (this.isValid && this.wanted.includes(fight))
				this.nameFoe(fight, name);
		});
	}

	private nameFoe(fight: LevelCondition, name: string): void {
		const place = app.staticData.campaign.getById(fight.value0)?.name ?? "";
		const foe = `${place}的${name || "守将"}`;
		const text = `${lang("allactivity.passMaps.text1")}${foe}`;
		// Stays empty while the answer is pending and once the foe is beaten; any text here means
		// that he still stands.
		this.foe = this.isKnown && !isMet(fight) ? text : "";
		this.write("campaign", fight, text);
	}

	private row(path: string): SceneNode {
		return this.node.need(`rows/${path}`);
	}

	private write(
		name: string,
		condition: LevelCondition | undefined,
		text = "",
	): void {
		this.row(name).active = condition !== undefined;
		const label = this.row(name).part("text", Label);
		label.text = text;
		label.color = this.colorOf(condition);
	}

	/**
	 * A pending fight is neither done nor lacking, so it takes the body colour. Building
	 * conditions need no answer and go straight to gain or shortage.
	 */
	private colorOf(condition: LevelCondition | undefined): string {
		if (this.isDone(condition)) return colors.gain;
		const isAsked = condition?.type === CAMPAIGN && !this.isKnown;
		return isAsked ? colors.body : colors.shortage;
	}

	/** Nobody counts as beaten before the server has told it for this level. */
	private isDone(condition: LevelCondition | undefined): boolean {
		if (!condition || !isMet(condition)) return false;
		return this.isKnown || condition.type !== CAMPAIGN;
	}

	private enterCampaign(): void {
		const fight = this.find(CAMPAIGN);
		const row = fight && app.staticData.campaign.getById(fight.value0);
		if (row) enterCampaign(row.type, row.ident);
	}
}

/** The name that the campaign's map gives him. */
async function foeOf({ value0, value1 }: LevelCondition): Promise<string> {
	// `value0` picks the campaign and with it the map file, `value1` the object on that map. If
	// either gives no name, the empty result makes `nameFoe` keep its general word.
	const file = app.staticData.campaign.getCampaignMapNameById(value0);
	const map = await app.staticData.getInstanceMap(`instance/${file}`);
	return map?.getObjectById(value1)?.name ?? "";
}
