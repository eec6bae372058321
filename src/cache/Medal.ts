import { PowerCache } from "#cache/PowerCache";
import { POINTS, SHARES } from "#cache/role/effects";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { MOST_SEAL_POSITIONS, SPARE } from "#rules/sealRules";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";

type Medals = ReceivedRecord<typeof P.S_2_C_MEDAL_INFO>;
type Plain = Medals["medalInfo"][number];
type Senior = Medals["new_medal_info"][number];

/** An ordinary seal has the progress of its condition, a senior one a level. */
export type SealRecord = Pick<Plain, "medalId" | "pos"> &
	Partial<Plain & Senior>;

/** The `ret` of a purchase that has succeeded. */
export const BOUGHT = 1;

/** The seals that the role's generals wear, and what they add to its power. */
export class Medal extends PowerCache {
	private record?: Medals;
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
			this.record = record;
			this.update();
		});
		// What else has moved with it, only the list tells.
		this.askBehind(
			P.C_2_S_MEDAL_INFO,
			P.S_2_C_MEDAL_HANDLE,
			P.S_2_C_MEDAL_COMBINE,
			P.S_2_C_MEDAL_REBUILD,
		);
		this.on(P.S_2_C_BUY_MEDAL, ({ medal_id, ret }) => {
			if (ret !== BOUGHT)
				return warn(lang("vippay.text05") + lang("lk.appiont.text5"));
			const seal = this.medals.get(medal_id);
			if (!seal) return;
			seal.pos = SPARE;
			this.update();
		});
		this.on(P.S_2_C_BUY_MEDAL_POS, ({ maxNum }) => {
			if (this.record) this.record.num = maxNum;
			this.update();
		});
		this.on(P.S_2_C_MEDAL_INTENSIFY, ({ medal_id, level }) => {
			const seal = this.seniors.get(medal_id);
			if (seal) seal.level = level;
			this.update();
		});
	}

	/** Senior seals first. Ordinary ones are listed whether the role owns them or not. */
	get seals(): SealRecord[] {
		const { new_medal_info = [], medalInfo = [] } = this.record ?? {};
		return [...new_medal_info, ...medalInfo];
	}

	get openPositions(): number {
		return this.record?.num ?? 0;
	}

	/** Server time from which a seal may be demoted again. */
	get demotionTime(): number {
		return this.record?.cd_time ?? 0;
	}

	getSeal(id: number): SealRecord | undefined {
		return this.seals.find(({ medalId }) => medalId === id);
	}

	private update(): void {
		this.setForce(this.sum(POINTS), this.sum(SHARES));
		if (this.record) events.emit(EventEnum.EQUIP_MEDAL_UPDATE, this.record);
	}

	private sum(effects: ReadonlySet<number>): number {
		const { medal, seniorMedal } = app.staticData;
		let sum = 0;
		for (const effect of effects) {
			for (const { medalId, pos } of this.medals.values())
				if (pos > 0 && pos <= MOST_SEAL_POSITIONS)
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
