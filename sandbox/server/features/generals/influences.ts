import type { GeneralInfo } from "#network/protocol/general";
import type { RecordOf } from "#network/protocol/ProtocolBase";
import type { PowerGains } from "#utils/GeneralPower";
import type { Army, Fighter } from "../../fight/Army";
import type { Role } from "../../Role";
import type { Member } from "./Member";

export type GeneralRecord = RecordOf<typeof GeneralInfo>;

/** As the tables write it: an `EFFECT_TYPE` with points, with hundredths for a chance, or with a share for a `_PERCENT`. */
export interface Effect {
	readonly effectType: number;
	readonly value: number;
}

/** Where leadership, strength and intellect come from, in the order in which the client lists them. */
export const SOURCES = [
	"base",
	"reincarnation",
	"tavern",
	"horse",
	"sworn",
	"seals",
	"books",
	"stage",
	"soul seal",
] as const;

/** What a feature does to the generals of a role. Every member may be left out. */
export interface Influence {
	/** Effects that count in his record, and so in his power and in fights: equipment, for example. */
	readonly values?: (role: Role, member: Member) => readonly Effect[];
	/** Effects that count in fights only, because the client adds them to the power by itself. Soldiers always reach the record. */
	readonly inFight?: (role: Role, member: Member) => readonly Effect[];
	/** The same for those that each general of the role has. */
	readonly forAll?: (role: Role) => readonly Effect[];
	/** Under which name the client lists what these effects add to the three attributes; "unlisted" ones it adds by itself. */
	readonly source?: (typeof SOURCES)[number] | "unlisted";
	/** Fields of his record that the feature keeps: the drill, the tavern's gains, an elite troop. */
	readonly record?: (role: Role, member: Member) => Partial<GeneralRecord>;
	/** The feature's part of the power formula, as the client works it out. */
	readonly power?: (role: Role) => Partial<PowerGains>;
	/** What he or the whole army takes into a fight besides: a war flag, the lord's skill. */
	readonly fighter?: (role: Role, member: Member) => Partial<Fighter>;
	readonly army?: (role: Role) => Partial<Army>;
	/** True while he may not be dismissed. */
	readonly holds?: (role: Role, member: Member) => boolean;
	/** He has another id now, or none (0): what the feature keeps under the old one follows. */
	readonly follow?: (role: Role, from: number, to: number) => void;
}

const byName = new Map<string, Influence>();

/** Lets a feature add to generals from its own module. */
export function influenceGenerals(name: string, influence: Influence): void {
	byName.set(name, influence);
}

export const influences = (): Influence[] => [...byName.values()];
