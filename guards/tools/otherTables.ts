import { strToU8 } from "fflate";
import { GeneralTypeEnum } from "#core/enum/GeneralEnum";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { table, tableNames } from "#sandbox/content/pack";
import { PACKED_TABLES } from "#static_data/Tables";

type Row = Readonly<Record<string, unknown>>;

/** Tables whose rows nobody names by a number: neither another table, nor the sandbox, nor a sample. */
const UNNAMED = [
	"AncientGoldTrade",
	"AncientTrade",
	"ArenaShopItem",
	"ChildAwakeSkill",
	"ChildSkill",
	"ChildTrainSeries",
	"CityFightExchange",
	"DigForTreasure",
	"DispatchTask",
	"GeneralCardCfg",
	"GeneralLinkData",
	"Hobby",
	"HolyBattleEnemy",
	"HolyBattleTask",
	"PurpleChildrenSkill",
	"PurpleDigForTreasure",
	"QxMatchReward",
	"RedChildrenSkill",
	"RedLandCityBuff",
	"ShopItem",
	"SpeicalEvt",
	"TimeLimitShop",
	"WorldBoss",
	"redlandres/RLRes1",
	"redlandres/RLRes2",
];

const read = (name: string): object => table(name as "Items");

/** Gives rows other numbers in the same order, also in the fields of a table by which others name them. */
function renumber(
	rows: object,
	names?: readonly [table: object, ...fields: string[]],
	isMoved = (_row: Row) => true,
): void {
	const all = rows as Record<string, Row>;
	const ids = new Map<string, number>();
	let last = Math.max(...Object.keys(all).map(Number));
	for (const [id, row] of Object.entries(all)) {
		if (!isMoved(row)) continue;
		last += 2;
		ids.set(id, last);
		delete all[id];
		all[last] = { ...row, ident: last };
	}
	const [owner, ...fields] = names ?? [{}];
	for (const row of Object.values(owner) as Record<string, unknown>[])
		for (const field of fields)
			row[field] = ids.get(String(row[field])) ?? row[field];
}

/** Lets client and server know the same world by another operator's tables, before either of them reads ours. */
export async function takeOtherTables(): Promise<void> {
	for (const name of UNNAMED) renumber(Object.values(read(name))[0] as object);
	const { Boss, Troop } = table("KingTower");
	renumber(Boss, [Troop, "bossId"]);
	renumber(Troop);
	const { General } = table("General");
	renumber(
		General,
		[General, "familyKey", "nextId"],
		({ type }) =>
			type === GeneralTypeEnum.BOY_GENERAL ||
			type === GeneralTypeEnum.GIRL_GENERAL,
	);
	renumber(table("GeneralLinkCfg").GeneralLinkCfg, [
		table("GeneralLinkData").GeneralLinkData,
		"linkId",
	]);
	renumber(table("EliteForce").EliteForce, [
		table("EliteForceLvUp").EliteForceLvUp,
		"soldierId",
	]);
	// These are named by the number in them, whatever their keys are.
	const rewards: Record<string, unknown> =
		table("Liveness").RewardList[0]?.LivenessReward ?? {};
	for (const [key, row] of Object.entries(rewards)) {
		delete rewards[key];
		rewards[`reward${key}`] = row;
	}
	await loadAgain();
}

async function loadAgain(): Promise<void> {
	const data = await loadTestTables();
	data.load = async (path) => {
		const [, name = ""] = /static_data\/\w+\/(.+)\.\w+$/.exec(path) ?? [];
		const packed = [...tableNames(), "Text"].filter(
			(one) => !/^(instance|elite|tower)\b/.test(one),
		);
		const content =
			name === PACKED_TABLES
				? Object.fromEntries(packed.map((one) => [one, read(one)]))
				: read(name);
		return strToU8(JSON.stringify(content));
	};
	await data.loadTables();
}
