import { stepTo } from "#static_data/missing";
import type { table } from "./pack";

/** The ids of each kind of thing that rows can name. */
const idsIn = (tableOf: typeof table) => {
	const types = tableOf("Types");
	const stamps = Object.values(tableOf("Etcheds").Etched);
	return {
		item: idsOf(tableOf("Items").Items),
		general: idsOf(tableOf("General").General),
		"great general": idsOf(tableOf("GeneralSuper").GeneralSuper),
		skill: idsOf(tableOf("Skill").Skill),
		soldier: idsOf(tableOf("Soldier").Soldier),
		troop: idsOf(tableOf("EliteForce").EliteForce),
		material: idsOf(tableOf("Material").Material),
		treasure: idsOf(tableOf("Famous").Famous),
		stamp: new Set(stamps.flatMap(({ Level }) => [...idsOf(Level)])),
		stone: idsOf(tableOf("AttStone").AttStone),
		card: idsOf(tableOf("SkillCard").SkillCard),
		drawing: idsOf(tableOf("ExclusiveWeaponDrawing").ExclusiveWeaponDrawing),
		token: idsOf(tableOf("Token").Token),
		"city skin": idsOf(tableOf("CityFacade").CityFacade),
		skin: idsOf(tableOf("GeneralSkin").GeneralSkin),
		portrait: idsOf(tableOf("MajestyHead").Head),
		technology: idsOf(tableOf("Tech").Tech),
		formation: idsOf(tableOf("Formation").Formation),
		campaign: idsOf(tableOf("CampaignCfg").Campaign),
		feature: idsOf(tableOf("CityFeature").CityFeature),
		effect: idsOf(types.Effect[0]?.Type),
		"kind of goods": idsOf(types.Cost[0]?.Type),
		buff: idsOf(types.Buff[0]?.Type),
		jump: idsOf(types.Forward[0]?.Type),
	};
};
type Thing = keyof ReturnType<typeof idsIn>;

const idsOf = (rows: object = {}): ReadonlySet<number> =>
	new Set(Object.keys(rows).map(Number));

/** Kinds of goods whose number names a row; of all others it is the amount. */
const goods: Readonly<Record<number, Thing>> = {
	6: "item",
	7: "general",
	23: "item",
	29: "stamp",
	30: "stamp",
	31: "stamp",
	32: "treasure",
	50: "stone",
	53: "card",
	61: "drawing",
	64: "great general",
	75: "portrait",
	76: "soldier",
	80: "token",
	81: "city skin",
	91: "skin",
	...Object.fromEntries(
		[24, 25, 34, 42, 59, 82, 83, 84, 92, 93].map((kind) => [kind, "material"]),
	),
};

/** Fields that name a row of another table; 0 stands for none, "a|b" for several. */
const references: Readonly<Record<string, Thing>> = {
	familyKey: "general",
	general: "general",
	generalId: "general",
	nextId: "general",
	gSkillId: "skill",
	masterSkill: "skill",
	skillId: "skill",
	skillID: "skill",
	skillId1: "skill",
	skillId2: "skill",
	skillId3: "skill",
	oriSoldierId: "soldier",
	soldierId: "soldier",
	soldierId1: "soldier",
	soldierId2: "soldier",
	toSoldierId: "soldier",
	eqId: "item",
	itemId: "item",
	itemId1: "item",
	itemId2: "item",
	originItemId: "item",
	toItemId: "item",
	drawingId: "drawing",
	techId: "technology",
	formationId: "formation",
	effectType: "effect",
	buffType: "buff",
	cityFeature: "feature",
	campaignId: "campaign",
	premiseCampaignId: "campaign",
};

/** Where such a field means something else. */
const exceptions: Readonly<Record<string, Thing | undefined>> = {
	"Awake.effectType": undefined,
	"BattleFlagCompose.value": "item",
	"CampaignCfg.buffType": undefined,
	"GeneralCardCfg.generalId": undefined,
	"EliteForceLvUp.soldierId": "troop",
	"EliteForcePos.soldierId": "troop",
	"VipShopGift.value": "item",
};

/** Takes something that a row names and no table has, and the way to it as in a `Slip`. */
type TellLost = (place: readonly string[], what: string) => void;

/** Knows what rows name, and finds what isn't there. */
export class References {
	private readonly known: Readonly<Record<Thing, ReadonlySet<number>>>;

	constructor(tableOf: typeof table) {
		this.known = idsIn(tableOf);
	}

	/** "general 12" for each id of the text that names none. A table without rows is a fault of its own. */
	lost(thing: Thing, ids: unknown): string[] {
		const known = this.known[thing];
		return String(ids)
			.split(/[|,]/)
			.filter((id) => Number(id) > 0 && known.size && !known.has(Number(id)))
			.map((id) => `${thing} ${id}`);
	}

	lostGoods(kind: unknown, ident: unknown): string[] {
		const thing = goods[Number(kind)];
		return [
			...this.lost("kind of goods", kind),
			...(thing && ident !== undefined ? this.lost(thing, ident) : []),
		];
	}

	/** Tells what is lost in a table, or in the part of it that is there. */
	check(content: unknown, place: string[], tell: TellLost): void {
		if (typeof content !== "object" || !content) return;
		const row = content as Readonly<Record<string, unknown>>;
		const kind = row.costType ?? row.resourceType;
		// Rows that price a step by level name their goods without a number.
		const isReward = "value" in row || "ident" in row;
		if (kind !== undefined && isReward && !("limitCareer" in row))
			for (const what of this.lostGoods(kind, row.value ?? row.ident))
				tell(place, what);
		for (const [key, field] of Object.entries(row)) {
			place.push(stepTo(key));
			const name = `${place[0]}.${key}`;
			const thing = name in exceptions ? exceptions[name] : references[key];
			if (typeof field === "object") this.check(field, place, tell);
			else if (thing)
				for (const what of this.lost(thing, field)) tell(place, what);
			place.pop();
		}
	}
}
