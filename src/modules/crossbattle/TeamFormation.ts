/*
 * Shows the team's formation beside the army of the marked foe, and sends the requests to inspire,
 * arrange and fight. Both grids are drawn from app.role.crossBattle, never from local copies: a
 * tap or drag sends a request, and the events that follow redraw the panel. A battle result either
 * redraws it or, once the last foe is beaten, destroys it. Destruction by either way emits the
 * closing event, so other views can react in one place.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { colors } from "#core/look/colors";
import { PopupFrame } from "#core/look/PopupFrame";
import { onTaps, showNodes } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { events } from "#framework/events";
import {
	FormationGeneralDrag,
	FormationItem,
} from "#modules/competition/FormationItem";
import {
	INSPIRATION,
	MOST_INSPIRATION,
	RAID_TEAM_SIZE,
} from "#rules/raidRules";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { StringUtil } from "#utils/StringUtil";
import { warn } from "#utils/ui";
import { carryGeneral } from "./generalDrags";

/** Seconds for which a hint stays. */
const HINT = 5;

/** The team's grid beside that of its target. */
export class TeamFormation extends Component {
	override onLoad(): void {
		const { node } = this;
		const { msg } = app.role.crossBattle;
		node.part("bg", PopupFrame).onClose(() => node.destroy());
		onTaps(node, {
			fight: () => this.onFight(),
			inspire: () => msg.inspireGeneralReq(),
			quick_on: () => msg.quickOnFormationReq(),
			// The text is worked out at the tap, so it belongs to the target marked at that
			// moment.
			enemy: () => this.toggleHint("enemy_tip", talkOf()),
			drop: () => this.toggleHint("drop_tip", dropsOf()),
		});
		// Slots count from 1 because formationPos 0 stands for a general without a place.
		for (const grid of [this.own, this.foes])
			for (const [i, slot] of grid.entries()) slot.init(i + 1);
		const marked = (percent: number) =>
			StringUtil.rich(`${percent}%`, colors.gain);
		node.part("bg/inspire_tip", RichText).text =
			lang("crossBattle.text105") +
			marked(MOST_INSPIRATION) +
			lang("crossBattle.text106") +
			marked(INSPIRATION) +
			lang("crossBattle.text107");
		for (const event of [
			EventEnum.CROSSBATTLE_UPDATE_GENERAL,
			EventEnum.CROSSBATTLE_UPDATE_MEMBERLIST,
			EventEnum.CROSSBATTLE_ON_MARK,
		])
			listen(this, event, () => this.refresh());
		listen(this, EventEnum.CROSSBATTLE_ON_BATTLE_RESULT, () => this.goOn());
		this.refresh();
	}

	override onDestroy(): void {
		events.emit(EventEnum.CROSSBATTLE_CLOSE_FORMATION);
	}

	/** The slots of the team's grid. */
	get places(): SceneNode[] {
		return this.own.map(({ node }) => node);
	}

	private get own(): FormationItem[] {
		return this.node.need("bg/left_formation_parent").all(FormationItem);
	}

	private get foes(): FormationItem[] {
		return this.node.need("bg/right_formation_parent").all(FormationItem);
	}

	private refresh(): void {
		const isLeader = app.role.crossBattle.isTeamLeader();
		this.showFoe();
		this.showTeam(isLeader);
		// The leader gets the fight button and the others get the inspiring one, never both.
		showNodes(this.node, { fight: isLeader, inspire: !isLeader });
	}

	private showFoe(): void {
		const foe = targetOf();
		const troop = foe && app.role.crossBattle.getRaidMap()?.Troop[foe.troops];
		// Without a marked foe or his troop, the name and grid stay as they were.
		if (!troop) return;
		this.node.part("bg/right_team_name", Label).text = foe.name;
		for (const slot of this.foes) {
			// Units are found by their index, not by their order in Army; a slot without a unit is
			// refreshed with undefined.
			const unit = troop.Army.find(({ index }) => index === slot.index);
			slot.refresh(unit && { index: unit.index, general_id: unit.generalId });
		}
	}

	private showTeam(isLeader: boolean): void {
		const { team, members, formationID, msg } = app.role.crossBattle;
		this.node.part("bg/left_team_name", Label).text = team?.name ?? "";
		const formation = app.staticData.types.getFormationById(formationID);
		const text = this.node.part("bg/formation", Label);
		text.node.active = formationID > 0;
		if (formation)
			text.text = `${lang("crossBattle.text87")}${formation.name}，${formation.desc}`;
		// Quick arrangement is offered to the leader while no formation is set and at least one
		// general has no place.
		showNodes(this.node, {
			quick_on:
				formationID <= 0 &&
				isLeader &&
				members.some(({ general }) => !general.formationPos),
		});
		for (const slot of this.own) {
			const member = members.find(
				({ general }) => general.formationPos === slot.index,
			);
			slot.refresh(
				member && { index: slot.index, general_id: member.general.generalId },
			);
			if (!member) continue;
			slot.updateGeneralName(member.general.name);
			// Prepares the icon for dragging and hands over what takes the general off the grid: a
			// move to position 0.
			carryGeneral(
				slot.node.need("bg/icon").ensure(FormationGeneralDrag),
				member,
				() => msg.moveGeneralReq(member.index, 0),
			);
		}
	}

	private onFight(): void {
		const { members, msg } = app.role.crossBattle;
		// A short team is refused first; otherwise the first member with an obstacle decides. If
		// the first is ready, the second offline and the third without a general, text97 is shown.
		// A ready member yields an empty string, which find(Boolean) skips.
		const refusal =
			members.length < RAID_TEAM_SIZE
				? "crossBattle.text99"
				: members
						.map(({ offline, general }) => {
							if (offline) return "crossBattle.text97";
							if (!general.generalId) return "crossBattle.text99";
							return general.formationPos ? "" : "crossBattle.text104";
						})
						.find(Boolean);
		if (refusal) warn(lang(refusal));
		else msg.startFightReq();
	}

	/** Closes once the role has beaten all. */
	private goOn(): void {
		const { crossBattle } = app.role;
		// Without an own member the progress counts as 0.
		const { passCount, max } = crossBattle.calPassCount(
			crossBattle.selfMember?.progress ?? 0,
		);
		if (passCount === max) this.node.destroy();
		else this.refresh();
	}

	/** Shows a hint for a while, or hides it. */
	private toggleHint(name: string, text: string | undefined): void {
		const hint = this.node.need(`bg/${name}`);
		// Must be read before hideHints runs, as that switches both hints off and a second tap
		// could no longer close its own.
		const wasShown = hint.active;
		// Stops the timer of an earlier hint. One opened at second 0 would otherwise close
		// another, opened at second 4, after one second instead of five.
		this.unschedule(this.hideHints);
		this.hideHints();
		if (wasShown || text === undefined) return;
		hint.part("text", Label).text = text;
		hint.active = true;
		this.scheduleOnce(this.hideHints, HINT);
	}

	/**
	 * Kept as one function for the panel's lifetime, because unschedule has to be given the same
	 * one that was scheduled.
	 */
	private readonly hideHints = () =>
		showNodes(this.node, { enemy_tip: false, drop_tip: false });
}

const targetOf = () => {
	// Without a team the mark is -1, which stands for no foe.
	const { crossBattle } = app.role;
	return crossBattle.getRaidObjectByIndex(crossBattle.team?.mark ?? -1);
};

const talkOf = () => targetOf()?.Talk[0]?.content;

/**
 * Without a target this is undefined, and no hint opens. A foe without rewards gives an empty text
 * instead, which does open one.
 */
const dropsOf = () =>
	targetOf()
		?.Reward.map(
			({ costType, value }) => Goods.getCostInfo(costType, value).name,
		)
		.join("");
