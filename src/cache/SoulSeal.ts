import { Cache } from "#cache/Cache";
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

	/** Nothing while the seal sleeps. */
	getSeal(id: number): Seal | undefined {
		return this.seals.get(id);
	}
}
