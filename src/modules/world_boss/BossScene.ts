/*
 * Plays an endless round in three phases: the soldiers rest, some of them charge, and the boss
 * strikes back. Each phase schedules the next with scheduleOnce, and the end of the boss's attack
 * leads back to the rest, so a lost link would stop the whole round.
 */
import { Component } from "#engine/Component";
import { tween } from "#engine/Tween";
import { MultiMovieUnit } from "./MultiMovieUnit";

const CHARGE = { seconds: 2, x: 250 };
const LONGEST_REST = 3;
const MELEE_SECONDS = 3;
const BLOW_SECONDS = 0.5;

/** Soldiers who charge the boss again and again; only a decoration. */
export class BossScene extends Component {
	override start(): void {
		this.boss.play("stand");
		this.rest();
	}

	private get boss(): MultiMovieUnit {
		return this.node.part("boss", MultiMovieUnit);
	}

	private get soldiers(): MultiMovieUnit[] {
		return this.node.need("soldiers").all(MultiMovieUnit);
	}

	private rest(): void {
		for (const soldier of this.soldiers) {
			soldier.node.x = 0;
			soldier.play("stand");
		}
		this.scheduleOnce(() => this.charge(), Math.random() * LONGEST_REST);
	}

	private charge(): void {
		const chosen = this.soldiers;
		// With 5 soldiers and a random 0.41 this is ceil(2.05) = 3, so 2 are struck from the list
		// at random.
		const count = Math.ceil(Math.random() * chosen.length);
		while (chosen.length > count)
			chosen.splice(Math.floor(Math.random() * chosen.length), 1);
		for (const soldier of chosen) {
			soldier.play("run");
			tween(soldier.node)
				.to(CHARGE.seconds, { x: CHARGE.x })
				.call(() => soldier.play("atk"))
				.start();
		}
		this.scheduleOnce(
			() => this.strikeBack(chosen),
			CHARGE.seconds + MELEE_SECONDS,
		);
	}

	private strikeBack(soldiers: readonly MultiMovieUnit[]): void {
		// Waits half a second after the boss begins its swing, so the soldiers flinch as the blow
		// lands.
		this.scheduleOnce(() => {
			for (const soldier of soldiers)
				soldier.play("hit", () => soldier.play(""));
		}, BLOW_SECONDS);
		this.boss.play(Math.random() < 0.5 ? "atk1" : "atk2", () => {
			this.boss.play("stand");
			this.scheduleOnce(() => this.rest(), 1);
		});
	}
}
