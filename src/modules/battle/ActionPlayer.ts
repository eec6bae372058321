/*
 * Shows the actions of a battle report one after another and reports through `end` when the next
 * may begin. An attack sets `attack`, and the hurts, buffs and morale changes that follow take
 * their pictures from it, so the actions must come in the order of the report. For a blow at close
 * range the attack looks ahead to the next action to learn whom to run to. The attacker then stays
 * out in `charging` until the hurt has been shown, or until the next attack or clear sends it
 * home.
 */
import { ActionEnum } from "#core/enum/ActionEnum";
import {
	BattleAtkTypeEnum as AtkType,
	BattleBuffEffectEnum,
	BattleSideEnum,
	BattleFullEnum as Full,
	BattleSkillIconEnum as Icon,
	BattleBallisticExtraEnum as Part,
} from "#core/enum/BattleEnum";
import { BattleActionType } from "#core/enum/BattleReportEnum";
import { sound } from "#engine/Sound";
import type {
	BattleAction,
	BattleTargetAtk,
	BattleTargetBuff,
	BattleTargetBuff2,
	BattleTargetHurt,
} from "#utils/BattleAction";
import { AttackData } from "./AttackData";
import type { Army } from "./army/Army";
import { buffRow } from "./army/ArmyPictures";
import type { FieldEffects } from "./FieldEffects";
import type { SkillBanner } from "./SkillBanner";
import type { Troops } from "./Troops";

/** Ends the step that is being played, after a pause of so many seconds at normal speed. */
export type EndStep = (pause: number) => void;

type Hit = readonly [army: Army, hurt: number];

const AT_ONCE = 0;
const SHORT_PAUSE = 0.2;
const LONG_PAUSE = 0.3;
/** Lets one lord's banner be read before the other's comes. */
const READING_PAUSE = 0.9;
/** How near a charge comes to its target. */
const REACH = 135;
/** New-style skills whose launch fills the scene although its name doesn't say so. */
const FULL_LAUNCH_BESIDE_ATTACK = 730;
const FULL_LAUNCH = 732;

const BUFF_ICONS: Readonly<Record<number, Icon>> = {
	[BattleBuffEffectEnum.ADD]: Icon.ON_BUFF_ICON,
	[BattleBuffEffectEnum.REDUCE]: Icon.ON_DEBUFF_ICON,
};

/** Shows the actions of a report on the armies, one at a time. */
export class ActionPlayer {
	private attack = new AttackData();
	/** The army that has left its place to strike. */
	private charging?: Army;

	constructor(
		private readonly sides: ReadonlyMap<number, Troops>,
		private readonly effects: FieldEffects,
		private readonly banner: SkillBanner,
	) {}

	/** Forgets the attack, so that what follows is shown without its pictures. */
	clear(): void {
		this.retreat();
		this.attack = new AttackData();
	}

	/** `next` is the action that follows in the same group. */
	play(
		{ side, action, targets }: BattleAction,
		next: BattleAction | undefined,
		end: EndStep,
	): void {
		// Each path has to call `end` exactly once, or the report would stall or skip ahead.
		// Attacks and hurts pass it on to their animations and return; the cases that break end at
		// once below.
		switch (action) {
			case BattleActionType.ACTION_TYPE_ATK:
				this.playAttack(side, targets[0], next, end);
				return;
			case BattleActionType.ACTION_TYPE_HURT:
				this.playHurt(side, targets, end);
				return;
			case BattleActionType.ACTION_TYPE_BUFF:
			case BattleActionType.ACTION_TYPE_BUFF2:
				// One target is enough, as a buff carries the list of all its positions.
				this.playBuff(side, targets[0]);
				break;
			case BattleActionType.ACTION_TYPE_MORALE: {
				// The picture depends on whose side is affected, the attacker's or the other, and
				// not on the sign of the change.
				const isOwn = side === this.attack.attackSide;
				const picture = this.attack.getSkillIconName(
					isOwn ? Icon.MORALE_ICON : Icon.DEMORALE_ICON,
				);
				for (const { pos, morale } of targets)
					this.army(side, pos)?.playMorale(morale, picture);
				break;
			}
			case BattleActionType.ACTION_TYPE_RELIVE:
				// Goes straight to the army, without the pictures, the flinching and the pause of
				// playHurt.
				this.army(side, targets[0].pos)?.hurt(targets[0].hurt);
				break;
			default:
				// An action of an unknown kind costs a short pause and doesn't hold up the report.
				end(SHORT_PAUSE);
				return;
		}
		end(AT_ONCE);
	}

	private army(side: number, pos: number): Army | undefined {
		return this.sides.get(side)?.getArmy(pos);
	}

	private playAttack(
		side: number,
		{ pos, skillId, effect }: BattleTargetAtk,
		next: BattleAction | undefined,
		end: EndStep,
	): void {
		// Brings back an attacker whose blow was never followed by a hurt.
		this.retreat();
		const attacker = this.army(side, pos);
		// Set even if the attacker can't be found, so that the actions that follow don't use the
		// skill of the attack before.
		this.attack = new AttackData(skillId, side, attacker);
		const skill = this.attack.skillInfo;
		if (!attacker) {
			end(SHORT_PAUSE);
			return;
		}
		// Draws the attacking side above the other, so an army that runs across isn't covered by
		// its target.
		for (const [code, { node }] of this.sides)
			node.zIndex = code === side ? 2 : 1;
		if (skill?.launchSound) sound.playEffect(skill.launchSound);
		// A missing skill or a type of 0 is a common attack: it shows neither name nor banner, and
		// the switch below treats it as COMMON.
		if (skill?.type) {
			attacker.setSkillName(skill.name);
			this.banner.show(attacker, skill);
		}
		attacker.pictures.mark(effect);
		const finish = () => end(LONG_PAUSE);
		const launch = this.attack.getSkillIconName(Icon.LAUNCH_ICON);
		switch (skill?.type || AtkType.COMMON) {
			case AtkType.COMMON:
				this.strike(attacker, this.meleeTarget(next), finish);
				break;
			case AtkType.SKILL:
				this.launchSkill(attacker, this.meleeTarget(next), finish);
				break;
			case AtkType.PRE_WAR:
				end(READING_PAUSE);
				break;
			case AtkType.PRE_ROUND:
				if (launch) this.effects.fullScene(launch, finish);
				else end(AT_ONCE);
				break;
			default:
				end(SHORT_PAUSE);
		}
	}

	/** The foe whom the attack is about to hit, unless it shoots or hits from afar. */
	private meleeTarget(next: BattleAction | undefined): Army | undefined {
		const { attack } = this;
		if (
			next?.action !== BattleActionType.ACTION_TYPE_HURT ||
			next.side === attack.attackSide
		)
			return undefined;
		if (attack.getSkillIconName(Icon.SHOT_ICON) || !attack.isHandToHand)
			return undefined;
		// With several targets the attacker runs to the first. If no army stands there, it strikes
		// from its place.
		return this.army(next.side, next.targets[0]?.pos ?? 0);
	}

	/** An army that has run up to its target swings during the pause, so that the blow lands as the hurt shows. */
	private strike(
		attacker: Army,
		target: Army | undefined,
		onEnd?: () => void,
	): void {
		if (!target) {
			attacker.play(ActionEnum.ATTACK, onEnd);
			return;
		}
		// Uses the home places, as the goal is an offset from the attacker's own. From x 100 to a
		// target at 500, facing 1, it is 500 - 100 - 135 = 265, so the army stops at 365, which is
		// 135 short of the target.
		const from = this.effects.homeOf(attacker);
		const to = this.effects.homeOf(target);
		// Noted before the march begins, so a clear in mid-run also sends the army back.
		this.charging = attacker;
		const goal = {
			x: to.x - from.x - REACH * attacker.facing,
			y: to.y - from.y,
		};
		attacker.march(goal, () => {
			attacker.play(ActionEnum.ATTACK);
			onEnd?.();
		});
	}

	private retreat(): void {
		// A march without a goal leads home. As `charging` is emptied afterwards, a second call
		// does nothing.
		this.charging?.march();
		this.charging = undefined;
	}

	private launchSkill(
		attacker: Army,
		target: Army | undefined,
		finish: () => void,
	): void {
		// The order of the cases matters, since several can be true at once and the first one
		// wins. Each of them hands `finish` on exactly once, either to a picture or to the strike.
		const { attack, effects } = this;
		const { skill_name: launch, is_full } = attack.getBattleEffectVo(
			Icon.LAUNCH_ICON,
		);
		const shot = attack.getBattleEffectVo(Icon.SHOT_ICON);
		const strike = () => this.strike(attacker, target, finish);
		// The scene effect gets no callback here, because it runs beside the strike and the strike
		// ends the step.
		if (launch && attack.skillId === FULL_LAUNCH_BESIDE_ATTACK) {
			effects.fullScene(launch);
			strike();
		} else if (
			launch &&
			(is_full === Full.FULL || attack.skillId === FULL_LAUNCH)
		) {
			attacker.play(ActionEnum.ATTACK);
			effects.fullScene(launch, finish);
		} else if (launch && target) attacker.pictures.launch(launch, strike);
		else if (launch && attack.isNewStyle) {
			attacker.play(ActionEnum.ATTACK);
			attacker.pictures.launch(launch, finish);
		} else if (
			!launch &&
			!attack.isNewStyle &&
			shot.is_full === Full.BALLISTIC
		) {
			attacker.play(ActionEnum.ATTACK);
			attacker.pictures.launch(shot.skill_name, finish, Part.LAUNCH);
		} else {
			// Launch picture and strike start together; where a target is to be charged, the case
			// above lets the picture finish first.
			attacker.pictures.launch(launch);
			strike();
		}
	}

	private playHurt(
		side: number,
		targets: readonly BattleTargetHurt[],
		end: EndStep,
	): void {
		const { attack, effects } = this;
		// Positions without an army are dropped. If none is left, the step ends after a short
		// pause.
		const hits = targets.flatMap(({ pos, hurt }): Hit[] => {
			const army = this.army(side, pos);
			return army ? [[army, hurt]] : [];
		});
		const [first] = hits[0] ?? [];
		if (!first) {
			end(SHORT_PAUSE);
			return;
		}
		if (attack.skillInfo?.effectSound)
			sound.playEffect(attack.skillInfo.effectSound);
		const { skill_name: shot, is_full } = attack.getBattleEffectVo(
			Icon.SHOT_ICON,
		);
		const { attacker, isNewStyle } = attack;
		// Handed to the shot as its callback, so numbers and pictures appear when it has arrived.
		// A ballistic shot without a known attacker has no starting point, and the impact then
		// follows at once.
		const impact = () => this.impact(hits, is_full, () => end(LONG_PAUSE));
		const { LEFT } = BattleSideEnum;
		if (is_full === Full.FULL)
			effects.fullScene(shot, impact, isNewStyle && side === LEFT);
		else if (is_full === Full.BALLISTIC && attacker)
			effects.projectile(
				shot,
				[attacker, first],
				!isNewStyle && attacker.side === LEFT,
				impact,
			);
		else impact();
	}

	private impact(hits: readonly Hit[], shot: Full, onEnd: () => void): void {
		const { attack } = this;
		const harm = attack.getSkillIconName(Icon.EFFECT_ICON);
		const help = attack.getSkillIconName(Icon.EFFECT_BUFF_ICON);
		// For new-style skills with a full-scene or ballistic shot, a missing picture is replaced
		// by the one of the opposite kind.
		const isEither = attack.isNewStyle && shot !== Full.NORMAL;
		for (const [army, hurt] of hits) {
			// A hurt above 0 is a loss: 120 looks for the harmful picture first, while -80 looks
			// for the helpful one.
			const [own, other] = hurt > 0 ? [harm, help] : [help, harm];
			army.hurt(hurt);
			if (shot === Full.BALLISTIC && !attack.isNewStyle)
				army.pictures.hit(attack.getSkillIconName(Icon.SHOT_ICON), Part.HIT);
			else army.pictures.hit(own || (isEither ? other : ""));
		}
		// Only armies that lose soldiers flinch. The first of them carries the callback, so the
		// step ends once however many are hit.
		const [first, ...others] = hits
			.filter(([, hurt]) => hurt > 0)
			.map(([army]) => army);
		const finish = () => {
			this.retreat();
			onEnd();
		};
		for (const army of others) army.play(ActionEnum.HIT);
		// If nobody lost anything, as with healing, there is no animation to wait for.
		if (first) first.play(ActionEnum.HIT, finish);
		else finish();
	}

	private playBuff(
		side: number,
		buff: BattleTargetBuff | BattleTargetBuff2,
	): void {
		const row = buffRow(buff.type);
		// A buff without a row in the table is left out altogether; play still ends the step.
		if (!row) return;
		const picture = this.attack.getSkillIconName(
			BUFF_ICONS[row.isBuff] ?? Icon.ON_OTHER_BUFF_ICON,
		);
		for (const pos of buff.poses) {
			const army = this.army(side, pos);
			// The `extra` field tells the second form of buff from the first. Its data is set in
			// addition to the plain state, not instead of it.
			if ("extra" in buff) army?.setBuff2(buff);
			army?.setBuff(buff.type, buff.state);
			army?.pictures.change(picture);
		}
	}
}
