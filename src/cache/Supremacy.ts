import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

type Stage = ReceivedRecord<
	typeof P.S_2_C_SUPREMACY_LIST_INFO
>["stateInfos"][number];

/** The stages that the whole server goes through, and the features that they open. */
export class Supremacy extends Cache {
	/** 0 or less: this server has no stages. */
	curState = 1;
	private readonly stages = new Map<number, Stage>();
	private skills = false;

	constructor() {
		super("Supremacy");
		this.on(P.S_2_C_SUPREMACY_LIST_INFO, (record) => {
			this.curState = record.curStateId;
			this.stages.clear();
			for (const stage of record.stateInfos)
				this.stages.set(stage.stateId, stage);
			events.emit(EventEnum.SUPREMACY_ON_LIST_INFO, record);
		});
		this.on(P.S_2_C_SUPREMACY_SKILL_STAT, ({ isOpen }) => {
			this.skills = isOpen > 0;
		});
	}

	/** The server plays by the second set of skill tables. */
	get isSupremacySkill(): boolean {
		return this.skills;
	}

	isClosed(): boolean {
		return this.curState <= 0;
	}

	isFunctionOpen(type: number, _toast = true): boolean {
		const gate = app.staticData.supremacy.getFunctionInfoByType(type);
		return Boolean(
			this.stages.size && gate && app.role.level >= gate.limitLevel,
		);
	}
}
