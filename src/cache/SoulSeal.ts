import { Cache } from "#cache/Cache";
import type { GeneralData } from "#cache/general/GeneralData";
import { EventEnum } from "#core/enum/EventEnum";
import { QUALITY_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { LEVELS_A_RANK } from "#rules/weaponRules";

export type SoulSealRecord = ReceivedRecord<
	typeof P.S_2_C_SOUL_SEAL_INFO
>["soulSealInfo"][number];

const MOST_RANK = 5;

/** The soul seals that the role has woken. */
export class SoulSeal extends Cache {
	/** By id. */
	private seals = new Map<number, SoulSealRecord>();

	constructor() {
		super("SoulSeal");
		this.on(P.S_2_C_SOUL_SEAL_INFO, ({ soulSealInfo }) => {
			this.seals = new Map(soulSealInfo.map((seal) => [seal.id, seal]));
		});
		this.on(P.S_2_C_SOUL_SEAL_LEVEL_UP, (record) => {
			const { soulSealId: id, userId: userid, level } = record;
			this.seals.set(id, { id, userid, level, isrecruited: 1 });
			events.emit(EventEnum.SOUL_SEAL_LEVEL_UP, record);
		});
		this.on(
			P.S_2_C_SOUL_SEAL_EQUIP,
			({ soulSealId, userId, rmSoulSealId, rmFamilyId }) => {
				const family = app.role.general.getGeneralById(userId)?.familyKey;
				const freed = soulSealId
					? [
							this.getSoulSealInfoByFamilyKay(rmFamilyId),
							this.getSoulSealInfo(rmSoulSealId),
						]
					: [this.getSoulSealInfoByFamilyKay(family)];
				for (const seal of freed) if (seal) seal.userid = 0;
				const worn = this.getSoulSealInfo(soulSealId);
				if (worn && family) worn.userid = family;
				events.emit(EventEnum.SOUL_SEAL_EQUIP);
			},
		);
	}

	/** Seal 0 takes the general's seal off. */
	wear(soulSealId: number, { id }: GeneralData): void {
		send(P.C_2_S_SOUL_SEAL_EQUIP, { soulSealId, userId: id })?.ifInDoubt(() =>
			send(P.C_2_S_SOUL_SEAL_INFO, {}),
		);
	}

	get soulSealInfoMap(): ReadonlyMap<number, SoulSealRecord> {
		return this.seals;
	}

	/** Within its rank, 1 to 10; 1 while the seal sleeps. */
	getSoulSealLevel(id: number): number {
		return (
			(this.getSoulSealInfo(id)?.level ?? 1) % LEVELS_A_RANK || LEVELS_A_RANK
		);
	}

	/** True while the seal still waits for activation. */
	checkSoulSealActive(id: number): boolean {
		return !this.seals.has(id);
	}

	checkSoulSealBreak(id: number): boolean {
		return (
			!this.checkSoulSealLevelUp(id) && this.getSoulSealRank(id) < MOST_RANK
		);
	}

	checkSoulSealLevelUp(id: number): boolean {
		return this.getSoulSealLevel(id) < LEVELS_A_RANK;
	}

	getOrangeGeneral(familyKey: number): GeneralData | undefined {
		return app.role.general.allGenerals.find(
			(general) =>
				general.familyKey === familyKey &&
				general.quality_type >= QUALITY_TYPE.QUALITY_7,
		);
	}

	/** Of the general's two kinds of soldiers, those that the seal serves at its rank. */
	getCanUseSoldiers({ id }: SoulSealRecord, general: GeneralData): number[] {
		return [general.soldier_id_1, general.soldier_id_2]
			.map(soldierTypeOf)
			.filter((type) => this.serves(id, type));
	}

	private serves(id: number, soldierType: number): boolean {
		return app.staticData.soulSeal.canSoldierUse(
			id,
			this.getSoulSealRank(id),
			soldierType,
		);
	}

	/** The skill that the seal of this family's general gives to soldiers of a type; empty for none. */
	skillFor(familyKey: number | undefined, soldierType: number): string {
		const id = this.getSoulSealInfoByFamilyKay(familyKey)?.id;
		if (id === undefined || !this.serves(id, soldierType)) return "";
		return app.staticData.soulSeal.getSoulSealSkillName(
			id,
			this.getSoulSealRank(id),
		);
	}

	/** The rank of a seal that has come so far. */
	calSoulSealRank(level: number): number {
		return Math.min(MOST_RANK, Math.max(1, Math.ceil(level / LEVELS_A_RANK)));
	}

	getSoulSealRank(id: number): number {
		return this.calSoulSealRank(this.getSoulSealInfo(id)?.level ?? 0);
	}

	/** The seal that the general of this family wears. */
	getSoulSealInfoByFamilyKay(familyKey?: number): SoulSealRecord | undefined {
		return familyKey
			? [...this.seals.values()].find(({ userid }) => userid === familyKey)
			: undefined;
	}

	/** Whether the seal, at its rank, serves the soldiers that the general leads. */
	checkBattleSoldier({ id }: SoulSealRecord, general: GeneralData): boolean {
		return this.serves(id, soldierTypeOf(general.battle_soldier_id));
	}

	/** Whether every orange general who fights, and whose own seal is awake, wears one that serves him. */
	isAllEquipSoulSeal(): boolean {
		const { formation, general: roster } = app.role;
		const ids = formation.getDefaultFormation()?.generals.values() ?? [];
		return [...ids].every((id) => {
			const general = roster.getGeneralById(id);
			if (general?.quality_type !== QUALITY_TYPE.QUALITY_7) return true;
			const family = app.staticData.general.getItemById(id)?.familyKey ?? 0;
			const own = app.staticData.soulSeal.getSoulSealByGeneralId(family);
			if (!own || !this.getSoulSealInfo(own.ident)) return true;
			const worn = this.getSoulSealInfoByFamilyKay(family);
			return worn !== undefined && this.checkBattleSoldier(worn, general);
		});
	}

	/** Nothing while the seal sleeps. */
	getSoulSealInfo(id: number): SoulSealRecord | undefined {
		return this.seals.get(id);
	}
}

export const soldierTypeOf = (soldierId: number): number =>
	app.staticData.soldier.getSoldierById(soldierId)?.type ?? 0;

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.SOUL_SEAL_LEVEL_UP]: ReceivedRecord<
			typeof P.S_2_C_SOUL_SEAL_LEVEL_UP
		>;
	}
}
