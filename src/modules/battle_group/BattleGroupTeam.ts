import { ActionEnum } from "#core/enum/ActionEnum";
import { BattleSideEnum } from "#core/enum/BattleEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { Component } from "#engine/Component";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { sound } from "#engine/Sound";
import { events } from "#framework/events";
import { Army } from "#modules/battle/army/Army";
import { replaySettings } from "#modules/battle/replaySettings";
import type { BattleDuel } from "#utils/BattleReportGroup";
import type { BattleSide, BattleUnit } from "#utils/BattleSide";

/** What a lane needs of the whole battle. */
export interface LaneHost {
	/** False while one of the duel's teams has an earlier duel to finish elsewhere. */
	mayBegin(duel: BattleDuel): boolean;
	onDuelEnd(duel: BattleDuel): void;
	/** The one unit that stands for a team. */
	unitOf(side: number, index: number): BattleUnit | undefined;
	/** A team leaves the waiting formation, or goes back to it. */
	moveIn(side: number, index: number): void;
	moveOut(side: number, index: number, isBeaten: boolean): void;
}

interface Fighter {
	readonly index: number;
	readonly army: Army;
	/** Soldiers that the present duel costs it. */
	losses: number;
}

const { LEFT, RIGHT } = BattleSideEnum;
/** A duel is told in so many exchanges of blows. */
const EXCHANGES = 4;
export const BLOWS = ["HIT_SLASH", "HIT_THRUST"];
const ENTRY_DISTANCE = 260;
/** Seconds at normal speed. */
const TIME = {
	waiting: 0.2,
	entry: 0.6,
	swing: 0.3,
	recovery: 0.5,
	after: 0.7,
};

/** A lane of a team battle: plays its duels one after the other, each team as one army. */
export class BattleGroupTeam extends Component {
	army!: Element;

	private host!: LaneHost;
	private readonly fighters = new Map<number, Fighter>();

	/** Emits `BATTLE_GROUP_INDEX` after the last duel. */
	play(duels: readonly BattleDuel[], host: LaneHost): void {
		this.stop();
		this.host = host;
		this.next(duels);
	}

	stop(): void {
		this.unscheduleAll();
		for (const side of [LEFT, RIGHT]) this.dismiss(side);
	}

	private after(seconds: number, job: () => void): void {
		this.scheduleOnce(job, seconds * replaySettings.DELAY_SPEED);
	}

	private next(duels: readonly BattleDuel[]): void {
		const [duel, ...later] = duels;
		if (this.fighters.get(LEFT)?.index !== duel?.attackIdx) this.dismiss(LEFT);
		if (this.fighters.get(RIGHT)?.index !== duel?.defenseIdx)
			this.dismiss(RIGHT);
		if (!duel?.report?.isPlayable()) events.emit(EventEnum.BATTLE_GROUP_INDEX);
		else if (!this.host.mayBegin(duel))
			this.after(TIME.waiting, () => this.next(duels));
		else {
			this.enter(LEFT, duel.attackIdx, duel.report.atker);
			this.enter(RIGHT, duel.defenseIdx, duel.report.defenser);
			this.after(TIME.entry, () =>
				this.exchange(0, () => {
					this.host.onDuelEnd(duel);
					this.next(later);
				}),
			);
		}
	}

	private enter(side: number, index: number, info: BattleSide): void {
		const losses = info.getBattleLosses();
		const holder = this.fighters.get(side);
		if (holder) {
			holder.losses = losses;
			holder.army.hurt(holder.army.armyData.curSoldierNum - info.soldiers);
			return;
		}
		const unit = this.host.unitOf(side, index);
		if (!unit) return;
		const place = this.node.need(side === LEFT ? "left" : "right");
		const army = place.addChild(instantiate(this.army)).ensure(Army);
		army.initArmy(wholeOf(unit, info), side, this.node.need("numbers"));
		army.node.need("gauges/bars/morale").active = false;
		// On its way in the army would pass behind its name.
		this.after(TIME.entry, () => this.showName(side, info.name));
		army.node.x = -army.facing * ENTRY_DISTANCE;
		army.march();
		this.fighters.set(side, { index, army, losses });
		this.host.moveIn(side, index);
	}

	private showName(side: number, name: string): void {
		this.node.part(side === LEFT ? "left_name" : "right_name", Label).text =
			name;
	}

	private exchange(number: number, onEnd: () => void): void {
		if (number === EXCHANGES) {
			this.after(TIME.after, onEnd);
			return;
		}
		const fighters = [...this.fighters.values()];
		for (const { army } of fighters) army.play(ActionEnum.ATTACK);
		this.after(TIME.swing, () => {
			sound.playEffect("hit_blade");
			for (const { army, losses } of fighters) {
				const lostAfter = (blows: number) =>
					Math.round((losses * blows) / EXCHANGES);
				army.hurt(lostAfter(number + 1) - lostAfter(number));
				army.pictures.hit(BLOWS[number % BLOWS.length] ?? "");
			}
			this.after(TIME.recovery, () => this.exchange(number + 1, onEnd));
		});
	}

	private dismiss(side: number): void {
		const fighter = this.fighters.get(side);
		if (!fighter) return;
		this.fighters.delete(side);
		this.showName(side, "");
		this.host.moveOut(side, fighter.index, fighter.army.isDie());
		fighter.army.node.destroy();
	}
}

/** All soldiers of a side in one unit. */
function wholeOf(
	unit: BattleUnit,
	{ battleUnits, soldiers }: BattleSide,
): BattleUnit {
	let maxSoldierNum = 0;
	for (const one of battleUnits.values()) maxSoldierNum += one.maxSoldierNum;
	return { ...unit, maxSoldierNum, curSoldierNum: soldiers };
}
