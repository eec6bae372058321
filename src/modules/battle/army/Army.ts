/*
 * Draws one army of a replay and turns the replay's orders into changes of its data and its
 * pictures. Soldier counts change in the data first, and then one redraw brings the squad, gauges,
 * buff loops and count into line and emits the change event on the node. Set-up has to come before
 * all other calls, since it creates the data and pictures that they use.
 */
import type { PointData } from "pixi.js";
import { ActionEnum } from "#core/enum/ActionEnum";
import { BattleBuffSpecialEnum, BattleSideEnum } from "#core/enum/BattleEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { Component } from "#engine/Component";
import { instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import type { SceneNode } from "#engine/SceneNode";
import { ease, stopTweens, tween } from "#engine/Tween";
import { events } from "#framework/events";
import { lookOf } from "#modules/battle/generals";
import { replaySettings } from "#modules/battle/replaySettings";
import { soldiersText } from "#modules/battle/texts";
import { FULL_MORALE, shieldOf } from "#rules/battleRules";
import type { BattleTargetBuff2 } from "#utils/BattleAction";
import type { BattleUnit } from "#utils/BattleSide";
import { ArmyData } from "./ArmyData";
import { ArmyFlag } from "./ArmyFlag";
import { ArmyGround } from "./ArmyGround";
import { ArmyPictures } from "./ArmyPictures";
import { HurtTxt } from "./HurtTxt";
import { Squad } from "./Squad";

const SKILL_NAME_TIME = 0.4;
const MARCH_TIME = 0.3;
/** A loss of this share of the full strength is written larger. */
const HEAVY = 0.2;
const NUMBER_START = { x: 0, y: 44 };

/** One general's troop in a replay: soldiers, flag, gauges and what plays on them. */
export class Army extends Component {
	/** Its soldiers have changed; emitted on the node. */
	static readonly CHANGED = "army-changed";

	armyData!: ArmyData;
	pictures!: ArmyPictures;
	side: number = BattleSideEnum.LEFT;

	/**
	 * A pool: numbers that have faded out are shown again before new ones are made.
	 */
	private readonly numbers: HurtTxt[] = [];
	private numberLayer!: SceneNode;

	/** Hurt numbers float in `numberLayer`, so that no other army hides them. */
	initArmy(unit: BattleUnit, side: number, numberLayer: SceneNode): void {
		const { node } = this;
		// The side has to be known before `facing` is read for the pictures and gauges below.
		this.side = side;
		this.numberLayer = numberLayer;
		this.armyData = new ArmyData(unit);
		this.pictures = new ArmyPictures(node, this.facing);
		node.need("gauges/bars").scaleX = this.facing;
		node.part("shadow", ArmyGround).show(side);
		node.onTouch("start", ({ point }) => {
			if (!this.isDie())
				events.emit(EventEnum.BATTLE_TIPS_SHOW, {
					data: this.armyData,
					pos: point,
				});
		});
		for (const phase of ["end", "cancel"] as const)
			node.onTouch(phase, () => events.emit(EventEnum.BATTLE_TIPS_HIDE));
		// The numbers hang in the shared layer and not below this node, so they have to be
		// destroyed separately.
		this.atEnd(() => {
			for (const number of this.numbers) number.node.destroy();
		});
		this.reset();
	}

	/** 1 when it faces right, else -1. */
	get facing(): number {
		return this.side === BattleSideEnum.RIGHT ? -1 : 1;
	}

	isDie(): boolean {
		return this.armyData.curSoldierNum <= 0;
	}

	/** Back to the start of the battle. */
	reset(): void {
		const { node, armyData, side } = this;
		// Comes first, because the squad below is laid out by the share of these restored numbers.
		// An army may start below its maximum: 600 of 1000 gives a share of 0.6.
		armyData.reset();
		this.pictures.stop();
		stopTweens(node);
		node.position.set(0, 0);
		node.part("flag", ArmyFlag).show(lookOf(armyData.unit), side);
		this.squad.show(armyData.unit.soldierId, side, this.share);
		this.draw();
	}

	play(action: ActionEnum, onEnd?: () => void): void {
		this.squad.play(action, onEnd);
	}

	/** Runs to a point, told from its own place; without one, back to that place. */
	march({ x, y }: PointData = { x: 0, y: 0 }, onEnd?: () => void): void {
		const { node } = this;
		stopTweens(node);
		this.play(ActionEnum.WALK);
		// `onEnd` hangs on the tween and not on the walk, because walking loops until another
		// action replaces it.
		tween(node)
			.to(MARCH_TIME * replaySettings.DELAY_SPEED, { x, y }, ease.sineInOut)
			.call(() => {
				this.play(ActionEnum.IDLE);
				onEnd?.();
			})
			.start();
	}

	/** Takes soldiers, or adds them when the amount is negative. */
	hurt(amount: number): void {
		// The setter keeps the count at 0 or above and, without the shield, at the maximum or
		// below. The floating number still tells the full amount: a blow of 80 against the last 50
		// leaves 0 and shows 80.
		this.armyData.curSoldierNum -= amount;
		this.playBlood(amount);
		this.draw();
	}

	/** State 0 ends the buff. */
	setBuff(id: number, state: number): void {
		if (this.isDie()) return;
		const { armyData: data } = this;
		// Has to be asked before the map changes. A shield that is merely renewed adds no soldiers
		// a second time.
		const isNew = state !== 0 && !data.buffMap.has(id);
		if (state) data.buffMap.set(id, state);
		else data.buffMap.delete(id);
		// The buff is already in the map here, which lifts the cap for the added soldiers. With a
		// maximum of 1000, 900 men and a shield of 200 make 1100; when the shield ends, the other
		// branch cuts them back to 1000, while 700 survivors would stay 700.
		if (isNew && id === BattleBuffSpecialEnum.YAO_DUN)
			this.hurt(-shieldOf(data.maxSoldierNum));
		else if (!data.isOutOfRange)
			data.curSoldierNum = Math.min(data.curSoldierNum, data.maxSoldierNum);
		this.draw();
	}

	setBuff2(buff: BattleTargetBuff2): void {
		const { buff2Map } = this.armyData;
		if (buff.state) buff2Map.set(buff.type, buff);
		else buff2Map.delete(buff.type);
	}

	playMorale(change: number, picture = ""): void {
		this.armyData.morale += change;
		this.pictures.change(picture);
		this.drawMorale();
	}

	setSkillName(name: string): void {
		const label = this.node.part("skill_name", Label);
		label.text = name;
		label.node.active = true;
		this.scheduleOnce(this.hideSkillName, SKILL_NAME_TIME);
	}

	/**
	 * A field and not a method, so that it keeps `this` when the scheduler calls it.
	 */
	private readonly hideSkillName = () => {
		this.node.need("skill_name").active = false;
	};

	private get squad(): Squad {
		return this.node.part("soldiers", Squad);
	}

	/**
	 * Can exceed 1 under a shield; the lower bound of 1 avoids a division by zero.
	 */
	private get share(): number {
		const { curSoldierNum, maxSoldierNum } = this.armyData;
		return curSoldierNum / Math.max(1, maxSoldierNum);
	}

	private draw(): void {
		const { node, armyData, share } = this;
		// The buffs are cleared before `showBuffs` reads the map, so the loops of a fallen army
		// vanish in the same pass. The flag stays hidden until `reset` shows it again.
		if (this.isDie()) {
			armyData.clear();
			node.need("flag").active = false;
		}
		this.squad.setShare(share);
		this.pictures.showBuffs(armyData.buffMap);
		node.need("shadow").active = node.need("gauges").active = !this.isDie();
		node.part("gauges/bars/blood", ProgressBar).progress = share;
		node.part("gauges/count", Label).text = soldiersText(
			armyData.curSoldierNum,
		);
		this.drawMorale();
		node.emit(Army.CHANGED);
	}

	private drawMorale(): void {
		// Morale has a floor of 0 but no cap, so the share can pass 1, and the full-morale loop
		// then stays on.
		const share = this.armyData.morale / FULL_MORALE;
		this.node.part("gauges/bars/morale", ProgressBar).progress = share;
		this.pictures.showFullMorale(share >= 1 && !this.isDie());
	}

	private playBlood(amount: number): void {
		if (!amount) return;
		const { node, numberLayer, numbers } = this;
		// A number is free once its node is inactive; several blows in quick succession therefore
		// each get their own.
		let number = numbers.find(({ isFree }) => isFree);
		if (!number) {
			number = numberLayer
				.addChild(instantiate(node.need("hurt")))
				.ensure(HurtTxt);
			numbers.push(number);
		}
		// Has to precede `show`, which reckons the rise from where the node stands. The point goes
		// through world coordinates because army and layer have different parents.
		number.node.position.copyFrom(
			numberLayer.fromWorld(node.toWorld(NUMBER_START)),
		);
		// With a maximum of 1000, a loss of 200 is already heavy. Gains are negative and stay at
		// the usual size.
		number.show(amount, amount >= HEAVY * this.armyData.maxSoldierNum);
	}
}

/**
 * Merges the payload into the shared event types, so that the emit above is checked against it.
 */
declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.BATTLE_TIPS_SHOW]: { data: ArmyData; pos: PointData };
	}
}
