import { guideReport } from "#cache/Battle";
import { BattleSideEnum } from "#core/enum/BattleEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { BattleAction } from "#utils/BattleAction";
import type { PlayableReport } from "#utils/BattleReport";
import { openView } from "#utils/ui";
import { ActionPlayer } from "./ActionPlayer";
import type { ArmyData } from "./army/ArmyData";
import { FieldEffects } from "./FieldEffects";
import {
	isFast,
	replaySettings,
	restoreSpeed,
	selectSpeed,
} from "./replaySettings";
import { SkillBanner } from "./SkillBanner";
import { Troops } from "./Troops";

/** An action with the one that follows it in its group, or the start of a round. */
type Step =
	| { readonly round: number }
	| { readonly action: BattleAction; readonly next?: BattleAction };

const { LEFT, RIGHT } = BattleSideEnum;
/** Seconds for which the armies face each other before the first round. */
const OPENING = 1;
/** Seconds after which a step ends even if its pictures never do. */
const LONGEST_STEP = 6;
const GUIDE_PAUSE_MS = 2000;
/** Until this step of the tutorial is behind him, a player watches to the end. */
const LAST_WATCHED_STEP = "5-5";

/** Walks a report step by step, and owns the round counter and the buttons. */
export class BattleManager extends Component {
	report!: PlayableReport;
	readonly sides = new Map<number, Troops>();

	private actions!: ActionPlayer;
	private effects!: FieldEffects;
	private steps: readonly Step[] = [];
	private position = 0;
	/** Grows whenever a step ends or the walk stops, so that late handlers can tell that they are stale. */
	private turn = 0;
	private isHeldByGuide = false;

	override onLoad(): void {
		const { node, sides } = this;
		app.ui.hide(V.PRE_FIGHT_VIEW);
		app.ui.hide(V.PRE_FIGHT_FORMATION_VIEW);
		restoreSpeed();
		sides.set(LEFT, node.part("left_troops", Troops));
		sides.set(RIGHT, node.part("right_troops", Troops));
		this.effects = new FieldEffects(node.need("effects"));
		this.actions = new ActionPlayer(sides, this.effects, this.banner);
		this.wireButtons(node.need("func_btn"));
		listen(this, EventEnum.BATTLE_REPLAY, () => this.restart());
		listen(this, EventEnum.GUIDE_CAMPAIGN_FINISH, () => {
			if (!this.isHeldByGuide || !app.guide.isGuideStart) return;
			this.isHeldByGuide = false;
			this.walk();
		});
	}

	override onDestroy(): void {
		this.stop();
		events.emit(EventEnum.BATTLE_SINGLE_EXIT);
	}

	playBattle(): void {
		const { report, sides, node } = this;
		sides.get(LEFT)?.initTroop(report.atker, node.need("numbers"));
		sides.get(RIGHT)?.initTroop(report.defenser, node.need("numbers"));
		this.steps = stepsOf(report);
		this.isHeldByGuide = guideReport() !== undefined;
		if (this.isHeldByGuide) {
			const key = app.guide.curGuideKey;
			clock.after(GUIDE_PAUSE_MS, () => app.guide.doNextByCurKey(key));
			this.showRound(1);
		} else this.scheduleOnce(this.walk, OPENING);
	}

	getLeftArmyNodeById(generalId: number): SceneNode | null {
		return this.sides.get(LEFT)?.getArmyByGeneralId(generalId)?.node ?? null;
	}

	getLeftArmyDataById(generalId: number): ArmyData | undefined {
		return this.sides.get(LEFT)?.getArmyByGeneralId(generalId)?.armyData;
	}

	private get banner(): SkillBanner {
		return this.node.part("banner", SkillBanner);
	}

	private wireButtons(bar: SceneNode): void {
		const speed = bar.part("speed_btn", PushButton);
		const showSpeed = () => {
			speed.text = isFast() ? "二倍速" : "一倍速";
		};
		showSpeed();
		speed.onClick(() => {
			selectSpeed(!isFast());
			showSpeed();
		});
		const effect = bar.part("effect_btn", Toggle);
		effect.isOn = replaySettings.IS_EFFECT;
		effect.onToggle(() => {
			replaySettings.IS_EFFECT = effect.isOn;
		});
		bar.part("result_btn", Button).onClick(() => this.showResult());
	}

	/** Plays steps until one takes time. */
	private readonly walk = (): void => {
		for (;;) {
			this.stop();
			const step = this.steps[this.position++];
			if (!step) {
				this.showResult();
				return;
			}
			if ("round" in step) this.showRound(step.round);
			else if (this.begin(step.action, step.next)) return;
		}
	};

	/** False when the action has ended at once. */
	private begin(action: BattleAction, next?: BattleAction): boolean {
		const { turn } = this;
		let hasBegun = false;
		let isOver = false;
		this.scheduleOnce(this.walk, LONGEST_STEP);
		this.actions.play(action, next, (pause) => {
			if (turn !== this.turn) return;
			if (pause || hasBegun)
				this.scheduleOnce(this.walk, pause * replaySettings.DELAY_SPEED);
			else isOver = true;
		});
		hasBegun = true;
		return !isOver;
	}

	private stop(): void {
		this.turn++;
		this.unschedule(this.walk);
	}

	private showRound(round: number): void {
		const { node } = this;
		const { guide } = app;
		this.actions.clear();
		node.need("round").active = true;
		node.part("round/round_label", Label).text = round;
		node.need("func_btn").active =
			!guide.isGuideStart ||
			guide.isCurStrongGuideHigherThan(LAST_WATCHED_STEP);
	}

	private showResult(): void {
		this.stop();
		openView(V.BATTLE_RESULT_VIEW, this.report);
	}

	private restart(): void {
		this.position = 0;
		// Whatever still flies or plays would hit the fresh armies.
		this.effects.clear();
		this.actions.clear();
		this.banner.hide();
		for (const side of this.sides.values()) side.reset();
		this.walk();
	}
}

const stepsOf = ({ rounds }: PlayableReport): Step[] =>
	rounds.flatMap(({ objects }, index) => [
		{ round: index + 1 },
		...objects.flatMap((group) =>
			group.map((action, at) => ({ action, next: group[at + 1] })),
		),
	]);
