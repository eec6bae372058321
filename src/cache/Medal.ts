import { PowerCache } from "#cache/PowerCache";
import { POINTS, SHARES } from "#cache/role/effects";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

type Medals = ReceivedRecord<typeof P.S_2_C_MEDAL_INFO>;
type Plain = Medals["medalInfo"][number];
type Senior = Medals["new_medal_info"][number];

/** Positions of plain seals; later ones hold seals that are not worn. */
const PLACES = 9;

/** The seals that the role's generals wear, and what they add to its power. */
export class Medal extends PowerCache {
	private readonly medals = new Map<number, Plain>();
	private readonly seniors = new Map<number, Senior>();

	constructor() {
		super("Medal");
		this.on(P.S_2_C_MEDAL_INFO, (record) => {
			for (const medal of record.medalInfo)
				this.medals.set(medal.medalId, medal);
			for (const medal of record.new_medal_info)
				this.seniors.set(medal.medalId, medal);
			app.role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_MEDAL);
			this.weigh();
			events.emit(EventEnum.EQUIP_MEDAL_UPDATE, record);
		});
	}

	private weigh(): void {
		this.setForce(this.sum(POINTS), this.sum(SHARES));
	}

	private sum(effects: ReadonlySet<number>): number {
		const { medal, seniorMedal } = app.staticData;
		let sum = 0;
		for (const effect of effects) {
			for (const { medalId, pos } of this.medals.values())
				if (pos > 0 && pos <= PLACES)
					sum += medal.getEffectValue(medalId, effect);
			for (const { medalId, pos, level } of this.seniors.values())
				if (pos > 0) sum += seniorMedal.getEffectValue(medalId, effect, level);
		}
		return sum;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.EQUIP_MEDAL_UPDATE]: ReceivedRecord<typeof P.S_2_C_MEDAL_INFO>;
	}
}
