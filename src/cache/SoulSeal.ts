import { Cache } from "#cache/Cache";
import type { GeneralData } from "#cache/general/GeneralData";
import { QUALITY_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

type Seal = ReceivedRecord<
	typeof P.S_2_C_SOUL_SEAL_INFO
>["soulSealInfo"][number];

const LEVELS_A_RANK = 10;
const MOST_RANK = 5;

/** The soul seals that the role has woken. */
export class SoulSeal extends Cache {
	/** By id. */
	private seals: ReadonlyMap<number, Seal> = new Map();

	constructor() {
		super("SoulSeal");
		this.on(P.S_2_C_SOUL_SEAL_INFO, ({ soulSealInfo }) => {
			this.seals = new Map(soulSealInfo.map((seal) => [seal.id, seal]));
		});
	}

	/** The rank of a seal that has come so far. */
	calSoulSealRank(level: number): number {
		return Math.min(MOST_RANK, Math.max(1, Math.ceil(level / LEVELS_A_RANK)));
	}

	getSoulSealRank(id: number): number {
		return this.calSoulSealRank(this.getSeal(id)?.level ?? 0);
	}

	/** The seal that the general of this family wears. */
	getSoulSealInfoByFamilyKay(familyKey?: number): Seal | undefined {
		return [...this.seals.values()].find(({ userid }) => userid === familyKey);
	}

	/** Whether the seal, at its rank, serves the soldiers that the general leads. */
	checkBattleSoldier({ id }: Seal, general: GeneralData): boolean {
		const { soldier, soulSeal } = app.staticData;
		const type = soldier.getSoldierById(general.battle_soldier_id)?.type ?? 0;
		return soulSeal.canSoldierUse(id, this.getSoulSealRank(id), type);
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
			if (!own || !this.getSeal(own.ident)) return true;
			const worn = this.getSoulSealInfoByFamilyKay(family);
			return worn !== undefined && this.checkBattleSoldier(worn, general);
		});
	}

	/** Nothing while the seal sleeps. */
	getSeal(id: number): Seal | undefined {
		return this.seals.get(id);
	}
}
