import { Cache, type Listen } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { answeredRequest } from "#network/Asked";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { tellRefusal } from "#utils/refusal";

export type LegionDetail = ReceivedRecord<
	typeof P.S_2_C_NEWWORLD_LEGION_DETAIL_INFO
>;
export type ListedLegion = ReceivedRecord<
	typeof P.S_2_C_NEWWORLD_LEGION_RANK
>["legion_ary"][number];
export type LegionTech = ReceivedRecord<
	typeof P.S_2_C_NEWWORLD_TECHNOLOGY_INFO
>["tech_ary"][number];

/** The role's legion on the season map. Every change emits `NEW_WORLD_LEGION_INFO_UPDATE`. */
export class Legion extends Cache {
	legionDetailInfo?: LegionDetail;
	/** All legions, best first. */
	legions: readonly ListedLegion[] = [];
	technologies: readonly LegionTech[] = [];
	/** What the role can spend on technologies. */
	contribution = 0;
	/** The legion of the player whose card was asked for last. */
	updateLegionName = "";

	constructor() {
		super("Legion");
		this.follow(P.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, (record) => {
			this.legionDetailInfo = record;
			this.contribution = record.contribution;
		});
		this.follow(P.S_2_C_NEWWORLD_LEGION_RANK, ({ legion_ary }) => {
			this.legions = legion_ary;
		});
		this.follow(P.S_2_C_NEWWORLD_TECHNOLOGY_INFO, (record) => {
			this.technologies = record.tech_ary;
			this.contribution = record.contribution;
		});
		this.follow(P.S_2_C_NEWWORLD_TECHNOLOGY_UPGRADE, (record) => {
			if (record.result !== 0) return;
			const raised = this.technologies.find(
				({ tech_id }) => tech_id === record.tech_id,
			);
			if (raised) raised.level = record.level;
			this.contribution = record.contribution;
		});
		this.follow(P.S_2_C_NEWWORLD_RECRUITMENT_TALENTS, ({ result, num }) => {
			if (result === 0 && this.legionDetailInfo)
				this.legionDetailInfo.recruit_num = num;
		});
		this.follow(P.S_2_C_NEWWORLD_CHANGE_LEGION_LOGO, ({ flag }) => {
			const asked = answeredRequest(P.C_2_S_NEWWORLD_EDIT_LEGION_LOGO);
			if (asked && asked.flag !== flag) tellRefusal();
			if (this.legionDetailInfo) this.legionDetailInfo.flag = flag;
		});
	}

	/** Known from the arrival on; the details come only when they are asked for. */
	get isInLegion(): boolean {
		return app.role.newWorld.hasLegion;
	}

	/** As lists show it, also for a role without a legion. */
	get ownName(): string {
		return this.legionDetailInfo?.legion_name || "尚未编入";
	}

	private readonly follow: Listen = (id, store) =>
		this.on(id, (record) => {
			store(record);
			events.emit(EventEnum.NEW_WORLD_LEGION_INFO_UPDATE);
		});
}
