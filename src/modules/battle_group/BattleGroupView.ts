/*
 * Stages a battle between two parties: init() splits its duels into lanes, onLoad() lines up the
 * waiting teams and wires the buttons, and begin() plays an opening effect whose finish starts the
 * lanes. The lanes get the view as their host, ask it whether a duel may begin, and have it take
 * teams out of the waiting rows or put them back. The list of open duels and the count of running
 * lanes belong to one run, and playLanes() sets both afresh. When the last lane has reported, or
 * the player asks for the result, end() stops the lanes and shows the outcome.
 */
import { MavoPath } from "#config/MavoPath";
import { BattleResultEnum, BattleSideEnum } from "#core/enum/BattleEnum";
import { EventEnum, TRIGGER_ENUM } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { resources } from "#engine/Resources";
import { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { events } from "#framework/events";
import { triggers } from "#framework/triggers";
import { restoreSpeed } from "#modules/battle/replaySettings";
import {
	armyFiles,
	effectFile,
	type ReplayFile,
} from "#modules/battle/reportPictures";
import type {
	BattleDuel,
	BattleParty,
	BattleReportGroup,
	BattleTeamInfo,
} from "#utils/BattleReportGroup";
import type { BattleUnit } from "#utils/BattleSide";
import { BattleUtil } from "#utils/BattleUtil";
import { BattleGroupIdleArmy } from "./BattleGroupIdleArmy";
import { BattleGroupResult } from "./BattleGroupResult";
import { BattleGroupTeam, BLOWS, type LaneHost } from "./BattleGroupTeam";
import { lanesOf, shareTeam } from "./lanes";

const { LEFT, RIGHT } = BattleSideEnum;
const ANCHORS = 4;
/** From one row of waiting teams to the next. */
const ROW_STEP = { x: 104, y: 45 };

/** Replays a team battle in up to three lanes. */
export class BattleGroupView extends ViewBase implements LaneHost {
	idleArmy!: Element;

	private group!: BattleReportGroup;
	private lanes: readonly BattleDuel[][] = [];
	/**
	 * Keyed by side. The place in the array is the team's index in teamInfoAry, so a duel's
	 * attackIdx or defenseIdx finds its waiting army directly.
	 */
	private readonly waiting = new Map<number, BattleGroupIdleArmy[]>();
	/** The duels that have not ended since the last start, in the battle's order. */
	private open: BattleDuel[] = [];
	private runningLanes = 0;

	/**
	 * Has to run before onLoad(), which reads the group at once.
	 */
	override init(group: BattleReportGroup): void {
		this.group = group;
		this.lanes = lanesOf(group);
	}

	override onLoad(): void {
		const { node, group } = this;
		const result = node.part("result_ui", BattleGroupResult);
		const first = group.battleReportAry[0]?.report;
		restoreSpeed();
		// The first duel's report picks the background; without one the sprite keeps the picture
		// it has.
		if (first)
			node.part("bg", Sprite).path = BattleUtil.getSingleBattleBgPath(first);
		node.part("title/attack_name", Label).text = group.atkTeam.teamName;
		node.part("title/defense_name", Label).text = group.defTeam.teamName;
		this.hold(BLOWS.map(effectFile));
		this.lineUp(LEFT, "atk_idle_", group.atkTeam);
		this.lineUp(RIGHT, "def_idle_", group.defTeam);
		node.part("buttons/result_btn", Button).onClick(() => this.end());
		node.part("buttons/replay_btn", Button).onClick(() => this.begin());
		node.part("buttons/sign_out_btn", Button).onClick(() => this.disposeSelf());
		node.part("buttons/report_btn", Button).onClick(() => {
			if (result.node.active) result.node.active = false;
			else result.init(group);
		});
		// One event stands for one finished lane, and the one that brings the count to zero shows
		// the result.
		listen(this, EventEnum.BATTLE_GROUP_INDEX, () => {
			if (--this.runningLanes === 0) this.end();
		});
		this.begin();
	}

	override onDestroy(): void {
		// The view can close before end() has run, so the trigger is played here too and the drops
		// don't depend on watching to the end.
		triggers.play(TRIGGER_ENUM.MULTI_BATTLE_REWARD);
		events.emit(EventEnum.BATTLE_GROUP_EXIT, {
			win_type: this.group.battleResult,
		});
	}

	/**
	 * A duel shares its teams with itself, so the search finds it unless an earlier open duel
	 * needs one of them. With 0-0, 1-1 and 0-1 open, the third waits for both others, even though
	 * one of them runs in another lane.
	 */
	mayBegin(duel: BattleDuel): boolean {
		return this.open.find((other) => shareTeam(other, duel)) === duel;
	}

	onDuelEnd(duel: BattleDuel): void {
		this.open = this.open.filter((other) => other !== duel);
	}

	unitOf(side: number, index: number): BattleUnit | undefined {
		const { atkTeam, defTeam } = this.group;
		const team = (side === LEFT ? atkTeam : defTeam).teamInfoAry[index];
		return team && leadingUnit(team);
	}

	moveIn(side: number, index: number): void {
		const team = this.waiting.get(side)?.[index];
		if (team) team.node.active = false;
	}

	moveOut(side: number, index: number, isBeaten: boolean): void {
		this.waiting.get(side)?.[index]?.stand(isBeaten);
	}

	/**
	 * Looked up in scene order, which decides the lane that a team component plays.
	 */
	private get teams(): BattleGroupTeam[] {
		return this.node.need("battle_group").all(BattleGroupTeam);
	}

	private lineUp(
		side: number,
		anchor: string,
		{ teamInfoAry }: BattleParty,
	): void {
		const field = this.node.need("battle_group");
		const outwards = side === LEFT ? -1 : 1;
		// Four anchors make a row, and each further row moves outwards. The left team at index 5
		// takes atk_idle_2 and shifts by -104 and -45; on the right the shift is +104 and +45.
		const teams = teamInfoAry.map((info, at) => {
			const { x, y } = field.need(anchor + ((at % ANCHORS) + 1));
			const back = outwards * Math.floor(at / ANCHORS);
			const node = field.need("waiting").addChild(instantiate(this.idleArmy));
			node.position.set(x + back * ROW_STEP.x, y + back * ROW_STEP.y);
			// A smaller y gives a higher zIndex, so teams further down cover those behind them.
			node.zIndex = -node.y;
			const team = node.ensure(BattleGroupIdleArmy);
			team.show(info, side);
			this.hold(armyFiles(leadingUnit(info), side));
			return team;
		});
		this.waiting.set(side, teams);
	}

	/** Loads pictures before the lanes need them, and keeps them between duels. */
	private hold(files: readonly ReplayFile[]): void {
		for (const [path, type] of files) {
			resources.preload(path, type);
			this.atEnd(() => resources.release(path, type));
		}
	}

	private begin(): void {
		this.node.need("result_ui").active = false;
		for (const team of [...this.waiting.values()].flat()) team.stand();
		this.showButtons(true);
		this.playEffect("tztx001", 0.6).onFinish(() => this.playLanes());
	}

	private playLanes(): void {
		const { lanes, teams } = this;
		// Both must be in place before the first play(), since the lanes rely on them through
		// mayBegin() and the event that counts lanes down. The copy leaves the battle's own list
		// whole for a replay.
		this.open = [...this.group.battleReportAry];
		this.runningLanes = lanes.length;
		for (const [at, duels] of lanes.entries()) teams[at]?.play(duels, this);
	}

	private end(): void {
		const { battleResult, battleReportAry } = this.group;
		for (const team of this.teams) team.stop();
		// Goes through the duels in the battle's order, so for a team that fought several times
		// the call for its last duel comes last. A missing report counts as not beaten.
		for (const { attackIdx, defenseIdx, report } of battleReportAry) {
			this.moveOut(LEFT, attackIdx, report?.atker?.isDead() ?? false);
			this.moveOut(RIGHT, defenseIdx, report?.defenser?.isDead() ?? false);
		}
		// Anything but a win, a draw included, gets tztx003. The loop keeps the effect up until
		// the next playEffect() clears it.
		this.playEffect(
			battleResult === BattleResultEnum.WIN ? "tztx002" : "tztx003",
			0.4,
		).loop = true;
		this.showButtons(false);
		triggers.play(TRIGGER_ENUM.MULTI_BATTLE_REWARD);
	}

	/** Takes the place of the effect before it, whose end then never comes. */
	private playEffect(name: string, speed: number): EffectNode {
		const holder = this.node.need("effect");
		// Clearing first is what lets end() cancel a start: the opening effect goes, its onFinish
		// never fires, and playLanes() isn't called.
		holder.clear();
		const effect = holder.addChild(new SceneNode(name)).add(EffectNode);
		effect.setFields({
			speed,
			removeAtEnd: true,
			path: `${MavoPath.EFFECT}battle_group/${name}`,
		});
		return effect;
	}

	private showButtons(isFighting: boolean): void {
		// During the fight only result_btn shows; afterwards it hides and all the others show.
		for (const button of this.node.need("buttons").nodes)
			button.active = isFighting === (button.label === "result_btn");
	}
}

/** A team's general and his soldiers, without their number. */
const leadingUnit = (team: BattleTeamInfo): BattleUnit => ({
	idx: 0,
	pos: 0,
	generalId: team.generalId,
	skillId: 0,
	flag: 0,
	level: team.level,
	collectionId: 0,
	name: "",
	soldierId: team.soldierId,
	skillLevel: 0,
	maxSoldierNum: 0,
	curSoldierNum: 0,
});

declare module "#core/view/Views" {
	interface Views {
		[V.BATTLE_GROUP_VIEW]: BattleGroupView;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.BATTLE_GROUP_EXIT]: { win_type: number };
	}
}
