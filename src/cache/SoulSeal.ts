import { Cache } from "#cache/Cache";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

type Seal = ReceivedRecord<
	typeof P.S_2_C_SOUL_SEAL_INFO
>["soulSealInfo"][number];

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

	/** Nothing while the seal sleeps. */
	getSeal(id: number): Seal | undefined {
		return this.seals.get(id);
	}
}
