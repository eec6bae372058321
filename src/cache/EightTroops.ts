import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

/** The fronts of the eight troops. */
export class EightTroops extends Cache {
	/** That of the server which the role is on. */
	static instance: EightTroops;

	/** Begins anew on another server. */
	static enter(): void {
		EightTroops.instance = new EightTroops();
	}

	/** The difficulty that is played. */
	mode = 0;
	passFronts: readonly number[] = [];
	/** The fronts whose reward has been taken. */
	rewardFronts: readonly number[] = [];
	private opened = false;
	/** The level for which the server has told whether they are open. */
	private toldAt = 0;

	constructor() {
		super("EightTroops");
		this.on(
			P.S_2_C_EIGHT_TROOS_ENTRY,
			({ isOpen, level, passFronts, rewardFronts }) => {
				this.opened = isOpen === 1;
				this.mode = level;
				this.rewardFronts = rewardFronts;
				this.setPassed(passFronts);
			},
		);
		this.on(P.S_2_C_EIGHT_TROOS_BATTLE, (answer) => {
			if (this.isDone(answer))
				this.setPassed([...new Set([...this.passFronts, answer.fronts])]);
			else if (answer.ret !== 0) app.role.battle.tellUnlessFought();
		});
		this.on(P.S_2_C_EIGHT_TROOS_REWARD, (answer) => {
			if (!this.isDone(answer)) return;
			this.rewardFronts = [...this.rewardFronts, answer.fronts];
			events.emit(EventEnum.SHI_BING_REWARD_ACK);
		});
		this.on(P.S_2_C_EIGHT_TROOS_REWARD_ONEKEY, (answer) => {
			if (!this.isDone(answer)) return;
			this.rewardFronts = [...this.rewardFronts, ...answer.rewardFronts];
			events.emit(EventEnum.SHI_BING_ONEKEY_REWARD_ACK);
		});
		this.on(P.S_2_C_EIGHT_TROOS_RESET, (answer) => {
			if (!this.isDone(answer)) return;
			this.rewardFronts = [];
			this.setPassed([]);
		});
	}

	get hasReward(): boolean {
		return this.passFronts.some((front) => !this.rewardFronts.includes(front));
	}

	isOpen(): boolean {
		return this.opened;
	}

	/** Asks whether they have opened, unless the server has said since the role's last rise that they haven't. */
	checkOpen(): void {
		const { level } = app.role;
		if (this.opened || this.toldAt === level) return;
		loadFronts()?.afterwards((outcome) => {
			if (outcome === "answered") this.toldAt = level;
		});
	}

	/** The answer is a success, and of the difficulty that is played. */
	private isDone({ ret, level }: { ret: number; level: number }): boolean {
		return ret === 0 && level === this.mode;
	}

	/** The map redraws its fronts on the event, also after a reset. */
	private setPassed(fronts: readonly number[]): void {
		const hasChanged = fronts.length !== this.passFronts.length;
		this.passFronts = fronts;
		if (hasChanged) events.emit(EventEnum.SHI_BING_ADD_PASS_NPC);
	}
}

/** Asks for the state of the difficulty played last. */
export const loadFronts = () => send(P.C_2_S_EIGHT_TROOS_ENTRY, { level: 0 });
