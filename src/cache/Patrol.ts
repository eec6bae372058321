import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { ASSISTANT_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { PatrolNpcRow } from "#static_data/Tables";

export type PatrolNpc = ReceivedRecord<
	typeof P.S_2_C_PATROL_INFO
>["npcInfos"][number];

/** The patrols of the day, and those who walk in the city meanwhile. */
export class Patrol extends Cache {
	/** Patrols made today. */
	atkCount = 0;
	/** Absent until the server has told. */
	npcInfos?: PatrolNpc[];

	constructor() {
		super("Patrol");
		this.on(P.S_2_C_PATROL_INFO, ({ atkCount, npcInfos }) => {
			const before = this.npcInfos ?? [];
			this.atkCount = atkCount;
			this.npcInfos = npcInfos;
			for (const { ident } of without(before, npcInfos))
				events.emit(EventEnum.ON_PATROL_NPC_REMOVE, { ident, isMet: false });
			for (const npc of without(npcInfos, before))
				events.emit(EventEnum.ON_PATROL_NPC_ADD, npc);
		});
		this.on(P.S_2_C_PATROL_NPC_ADD, ({ ident }) => {
			const npc = { ident };
			this.npcInfos = [...(this.npcInfos ?? []), npc];
			events.emit(EventEnum.ON_PATROL_NPC_ADD, npc);
		});
		this.on(P.S_2_C_PATROL_REWARD, ({ ident }) => this.meet(ident));
		this.on(P.S_2_C_ASSISTANT_FINISH, ({ ident: type, errCode }) => {
			if (type === ASSISTANT_TYPE.PATROL && errCode <= 0)
				for (const { ident } of this.npcInfos ?? []) this.meet(ident);
		});
	}

	private meet(ident: number): void {
		this.npcInfos = this.npcInfos?.filter((npc) => npc.ident !== ident);
		events.emit(EventEnum.ON_PATROL_NPC_REMOVE, { ident, isMet: true });
	}

	/** Points of the main city's map that this one walks along. */
	getPath(ident: number): PatrolNpcRow["Path"] {
		return app.staticData.patrol.getNpcInfo(ident)?.Path ?? [];
	}
}

const without = (some: readonly PatrolNpc[], others: readonly PatrolNpc[]) =>
	some.filter(({ ident }) => !others.some((other) => other.ident === ident));

declare module "#framework/events" {
	interface EventPayloads {
		/** Somebody else walks in the city. */
		[EventEnum.ON_PATROL_NPC_ADD]: PatrolNpc;
		/** Somebody has gone: the lord has met him and has got his gift, or another day has come. */
		[EventEnum.ON_PATROL_NPC_REMOVE]: PatrolNpc & { readonly isMet: boolean };
	}
}
