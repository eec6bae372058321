/*
 * Runs the contest's main screen as a stack of displays of which only the last is visible. Server
 * events and a clock that ticks each second lead either to followStatus(), which rebuilds the
 * stack for a new stage, or to refresh(), which only redraws the head. Brackets and matches are
 * requested first and put on the stack when their events arrive. Changes to the stack go through
 * setStack(), so that visible nodes and stack agree.
 */
import type { Competition, FightPair } from "#cache/Competition";
import { MavoPath } from "#config/MavoPath";
import {
	DisplayNodeType,
	FightPairType,
	CompetitionStatus as Status,
	CompetitionZone as Zone,
} from "#core/enum/CompetitionEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { onTaps } from "#core/view/lookup";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { openView, warn } from "#utils/ui";
import { BracketView } from "./BracketView";
import { FightPairUI } from "./FightPairUI";
import { competitionTitle, zoneBounds } from "./texts";

const ZONE_TEXTS = [
	"dialog.competition.text1",
	"dialog.competition.text2",
	"dialog.competition.text3",
];

const Display = DisplayNodeType;

/** The knock-out contest. It shows the last of a stack of displays, which follow the contest's status. */
export class CompetitionView extends ViewBase {
	/**
	 * Replaced as a whole by setStack() and not changed in place; the last entry is the display on
	 * screen.
	 */
	private stack: DisplayNodeType[] = [];
	/** The stage that they show. */
	private followed = "";

	private get zones(): ToggleGroup {
		return this.node.part("screen/body/head/zones", ToggleGroup);
	}

	/**
	 * A lower status is a later stage, so this holds from the last 32 down to the end of the
	 * contest.
	 */
	private get hasBracket(): boolean {
		return app.role.competition.status <= Status.Top32;
	}

	override onLoad(): void {
		const { node, zones } = this;
		onTaps(node.need("screen/body/bar/button"), {
			rule: () => openView(V.COMPETITION_RULE_VIEW),
			schedule: () => this.toggleSchedule(),
			report: () => openView(V.COMPETITION_BATTLE_RECORD_VIEW),
			self_report: () => openView(V.COMPETITION_SELF_BATTLE_RECORD_VIEW),
			cheer_report: () => openView(V.COMPETITION_INSPIRE_RECORD_VIEW),
		});
		zones.onChange(() => this.onZone(zones.index + Zone.LOW));
		zones.node.onTouch(
			"start",
			(touch) => {
				// Without a bracket there is nothing to choose by zone, so the touch is stopped
				// and a message is shown instead.
				if (this.hasBracket) return;
				warn(lang("dialog.competition.text120"));
				touch.stop();
			},
			true,
		);

		listen(this, EventEnum.COMPETITION_ON_CONFIG_LOADED, () =>
			this.followStatus(),
		);
		// Only a changed stage rebuilds the stack. For a repeated status the head is redrawn and
		// whatever display the player has open stays.
		listen(this, EventEnum.COMPETITION_ON_STATUS, () => {
			// It comes again whenever the role is loaded anew.
			if (this.followed === stageOf(app.role.competition)) this.refresh();
			else this.followStatus();
		});
		listen(this, EventEnum.COMPETITION_ON_32PLAYER_LOAD_END, () =>
			this.showBracket(),
		);
		listen(this, EventEnum.COMPETITION_ON_FIGHT_PAIR, (pair) =>
			this.showPair(pair),
		);
		// FightPairUI sends this event from its close button, as it holds no reference to this
		// view.
		listen(this, EventEnum.COMPETITION_REMOVE_DISPLAY, (type) =>
			this.takeOff(type),
		);
		this.schedule(() => this.tick(), 1);
	}

	override start(): void {
		// The displays are not set up here: followStatus() first runs when the config or a status
		// event arrives.
		const { msg } = app.role.competition;
		msg.pointsReq();
		msg.configJsonReq();
	}

	private display(type: DisplayNodeType): SceneNode {
		return this.node.need(`screen/body/stage/display${type}`);
	}

	/** Puts a display on top, unless it is on the stack. */
	private add(type: DisplayNodeType): void {
		if (!this.stack.includes(type)) this.setStack([...this.stack, type]);
	}

	private takeOff(...types: DisplayNodeType[]): void {
		this.setStack(this.stack.filter((type) => !types.includes(type)));
	}

	/** A schedule that lies below another display comes to the top. */
	private toggleSchedule(): void {
		// Must be read before the take-off, after which it would be false in every case. With
		// [SCHEDULE, FIGHT_PAIR] the result is [FIGHT_PAIR, SCHEDULE]; with [FIGHT_PAIR, SCHEDULE]
		// it is [FIGHT_PAIR].
		const isShown = this.stack.at(-1) === Display.SCHEDULE;
		this.takeOff(Display.SCHEDULE);
		if (!isShown) this.add(Display.SCHEDULE);
	}

	/**
	 * An empty stack hides every display, since at(-1) is then undefined and equals no type.
	 */
	private setStack(stack: DisplayNodeType[]): void {
		this.stack = stack;
		for (const type of Object.values(Display))
			this.display(type).active = type === stack.at(-1);
	}

	private followStatus(): void {
		const { competition } = app.role;
		// cal() comes before stageOf() and the branches below, because the sign-up flag and the
		// round can change in it.
		competition.cal();
		this.followed = stageOf(competition);
		const { status, isSignUpStage, hasSignedup, msg } = competition;
		const zone = competition.getPlayerZone();
		const hadPair = this.stack.includes(Display.FIGHT_PAIR);
		this.zones.node.active = !isSignUpStage;
		const bar = this.node.need("screen/body/bar");
		bar.active = !isSignUpStage;
		// The tools mirror the bar about the origin: a bar at x = -300 puts them at 300. While the
		// bar is hidden they stand at 0.
		this.node.need("screen/body/tools").x = bar.active ? -bar.x : 0;
		if (zone !== Zone.NONE) this.zones.index = zone - Zone.LOW;
		// Tabs count from 0 and zones from Zone.LOW, so the offset is added here and taken off
		// where the index is set.
		competition.zone = this.zones.index + Zone.LOW;
		if (!isSignUpStage) this.takeOff(Display.Enter);
		if (!this.hasBracket) this.takeOff(Display.PLAYER_8, Display.PLAYER_4);

		if (this.hasBracket) {
			this.onZone(competition.zone);
			// Whose level is too low for any zone sees the schedule until he picks one.
			if (competition.zone === Zone.NONE) this.add(Display.SCHEDULE);
			msg.cheerHistoryReq();
		} else if (isSignUpStage) {
			// Sign-up replaces the whole stack, so nothing from an earlier stage can lie beneath
			// it.
			this.setStack([Display.Enter]);
			msg.signupNumReq();
		} else if (!hasSignedup) this.add(Display.SCHEDULE);
		else if (status !== Status.First) {
			// A match that is already on the stack is left to fightPairRefresh(), which the
			// refresh() at the end calls; only a missing one is requested here.
			if (!hadPair) msg.fightPairReq();
		} else {
			// The schedule is what remains when the records are closed.
			this.add(Display.SCHEDULE);
			openView(V.COMPETITION_SELF_BATTLE_RECORD_VIEW);
		}
		this.refresh();
	}

	private onZone(zone: number): void {
		// Tab changes before the last 32, and calls without a zone, leave both the stack and the
		// chosen zone as they are.
		if (!this.hasBracket || zone === Zone.NONE) return;
		const { competition } = app.role;
		this.takeOff(Display.FIGHT_PAIR, Display.SCHEDULE);
		competition.zone = zone;
		new SingleRequest(this).follow(() =>
			competition.msg.fightPlayers32Req(zone),
		);
	}

	private showBracket(): void {
		if (!this.hasBracket) return;
		const isLastFour = app.role.competition.status <= Status.Top4;
		const type = isLastFour ? Display.PLAYER_4 : Display.PLAYER_8;
		// The groups of eight give way to the last four; otherwise they would stay on the stack
		// and show again once the display above them was removed.
		if (isLastFour) this.takeOff(Display.PLAYER_8);
		this.add(type);
		// A bracket that was already on the stack is redrawn in its place, even when another
		// display covers it.
		this.display(type).get(BracketView)?.refresh();
	}

	private showPair(pair: FightPair): void {
		const { competition } = app.role;
		const { firstPlayer, secondPlayer } = pair;
		// When the role looks at a match between two others, this is simply the second player.
		const own = competition.isSelf(firstPlayer) ? firstPlayer : secondPlayer;
		// Whoever loses while he looks on sees how it has ended.
		const isJustOver =
			own.round === competition.status &&
			this.stack.includes(Display.FIGHT_PAIR);
		// isJustOver has to be settled before this line, as it asks whether the match is on the
		// stack. Removing it also lets add() put it on top again, which add() would not do for a
		// type already there.
		this.takeOff(Display.FIGHT_PAIR);
		if (firstPlayer.nameLen <= 0 && secondPlayer.nameLen <= 0) {
			warn(lang("dialog.competition.text170"));
			// Keeps the stage from standing blank when neither side has a player.
			if (!this.stack.length) this.add(Display.SCHEDULE);
		} else if (
			competition.fpType === FightPairType.SELF &&
			own.round >= competition.status &&
			!isJustOver
		)
			this.add(Display.SCHEDULE);
		else {
			this.add(Display.FIGHT_PAIR);
			this.display(Display.FIGHT_PAIR).get(FightPairUI)?.init(pair);
		}
	}

	private refresh(): void {
		const { node } = this;
		const { competition } = app.role;
		const { status, round, isLocal, isSignUpStage } = competition;
		if (this.stack.includes(Display.FIGHT_PAIR)) competition.fightPairRefresh();
		// Local contests use pictures 1 and 2, others 3 and 4; the higher of each pair is for any
		// status but First. A contest that is not local and is past First gives 3 + 1 = 4.
		const picture = (isLocal ? 1 : 3) + Number(status !== Status.First);
		node.part("screen/body/head/picture", Sprite).path =
			`${MavoPath.IMAGES_UI}Competition/ui_matchtitle_${picture}`;
		node.part("screen/body/head/title", Label).text = isSignUpStage
			? ""
			: competitionTitle(status, round);
		node.need("screen/body/head/sign_up").active = isSignUpStage;
		for (const [i, key] of ZONE_TEXTS.entries())
			this.zones.toggles[i]?.node
				.part("label", Label)
				.setFields({ text: lang(key, ...zoneBounds(Zone.LOW + i)) });
		this.drawCountdown();
	}

	private tick(): void {
		const { competition } = app.role;
		// These are copies from before cal(), so the comparisons below can tell what it has
		// changed. The end of sign-up needs other displays, while a new round only needs a redraw.
		const { isSignUpStage, round } = competition;
		competition.cal();
		if (isSignUpStage && !competition.isSignUpStage) this.followStatus();
		else if (round !== competition.round) this.refresh();
		this.drawCountdown();
	}

	private drawCountdown(): void {
		this.node.part("screen/body/head/count_down", Label).text =
			lang("competition.tip.0") +
			DateTimeUtil.downTime(app.role.competition.countDown);
	}
}

/** What the displays depend on. */
const stageOf = (competition: Competition): string =>
	[
		competition.status,
		competition.isLocal,
		competition.isSignUpStage,
		competition.hasSignedup,
		competition.getPlayerZone(),
	].join();

declare module "#core/view/Views" {
	interface Views {
		[V.COMPETITION_VIEW]: CompetitionView;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.COMPETITION_REMOVE_DISPLAY]: DisplayNodeType;
	}
}
