import { app } from "#framework/app";
import { campaignTitle } from "#rules/campaignRules";
import type { DropListTable, List } from "#static_data/Tables";

type Source = DropListTable["Item"][string]["Drop"][number];

/** A foe of a campaign or raid who drops something. */
export interface EquipmentLinkData {
	readonly campaignName: string;
	readonly campaignId: number;
	/** A `CampaignTypeEnum`. */
	readonly campaignType: number;
	readonly npcName: string;
	readonly npcId: number;
	/** An `NpcTypeEnum`. */
	readonly linkType: number;
	/** Attacks allowed in a day. */
	readonly totalTime: number;
	/** The dropped item; its name and quality only where a list mixes several. */
	readonly equipId?: number;
	readonly equipName?: string;
	readonly equipQuality?: number;
	/** Attacks left and forced attacks made; rows fill them in from the server's answer. */
	leftTime?: number;
	forceTime?: number;
}

type Links = EquipmentLinkData[];

/** Most sources in a list of passed campaigns. */
const MOST_PASSED = 15;

/** Finds the foes who drop an item, a kind of equipment or a skill. Each answer is looked up once. */
export class DropSources {
	/** By `ITEM_TYPE`. */
	readonly byKind = new Map<number, Links>();
	private readonly running = new Map<number, Promise<Links>>();
	private readonly items = new Map<number, Promise<Links>>();
	private readonly skills = new Map<number, Promise<Links>>();

	ofItem(equipId: number): Promise<Links> {
		const sources = app.staticData.dropListJson.dropItemMap.get(equipId);
		return once(this.items, equipId, () =>
			resolveAll(sources ?? [], () => ({ equipId })),
		);
	}

	ofSkill(skill: number): Promise<Links> {
		const sources = app.staticData.dropListJson.dropSkillMap.get(skill);
		return once(this.skills, skill, () => resolveAll(sources ?? []));
	}

	/** A kind for which nothing was found is looked up again. */
	async ofKind(kind: number, passedOnly: boolean): Promise<Links> {
		const known = this.byKind.get(kind);
		if (known?.length) return known;
		return once(this.running, kind, () =>
			this.lookUp(kind, passedOnly).finally(() => this.running.delete(kind)),
		);
	}

	/** The lists go on filling after the map is returned. */
	ofAllKinds(): Map<number, Links> {
		if (this.byKind.size) return this.byKind;
		for (const kind of this.listKinds()) void this.ofKind(kind, false);
		return this.byKind;
	}

	private listKinds(): number[] {
		for (const id of app.staticData.dropListJson.dropItemMap.keys())
			once(this.byKind, kindOf(id), () => []);
		return [...this.byKind.keys()];
	}

	private async lookUp(kind: number, passedOnly: boolean): Promise<Links> {
		this.listKinds();
		const sources = [...app.staticData.dropListJson.dropItemMap]
			.filter(([id]) => kindOf(id) === kind)
			.flatMap(([, some]) => some);
		const found = await resolveAll(
			passedOnly ? latestPassed(sources) : sources,
			describeItem,
		);
		const links = this.byKind.get(kind) ?? [];
		links.push(...found);
		return links;
	}
}

function once<T>(known: Map<number, T>, key: number, make: () => T): T {
	const value = known.get(key) ?? make();
	known.set(key, value);
	return value;
}

const kindOf = (id: number) =>
	app.staticData.equipment.getItemById(id)?.type ?? 0;

function describeItem({ valueId }: Source) {
	const row = app.staticData.equipment.getItemById(valueId);
	return {
		equipId: row?.ident,
		equipName: row?.name,
		equipQuality: row?.qualityType,
	};
}

function latestPassed(sources: Source[]): Source[] {
	if (sources.length >= MOST_PASSED)
		sources.sort((a, b) => b.mapId - a.mapId || b.objId - a.objId);
	return sources
		.filter((source) => {
			const row = placeOf(source)?.row;
			return row && app.role.campaign.isPassInstance(row.ident);
		})
		.slice(0, MOST_PASSED);
}

/** The campaign or raid of a source, if the role can go there. */
function placeOf({ campaignType: group, mapId }: Source) {
	if (group !== "Campaign" && group !== "Raid") return undefined;
	const { campaign, raidCfgJson, mapCfg } = app.staticData;
	const table = group === "Raid" ? raidCfgJson : campaign;
	const row = table.campaignsMap.get(Number(mapId));
	if (!row || row.isSea === "true") return undefined;
	const country = Number(row.countryType);
	if (country && country !== app.role.countryId) return undefined;
	return { row, file: mapCfg.data[group]?.[0]?.Map[mapId]?.file };
}

async function resolveAll(
	sources: List<Source>,
	describe: (source: Source) => Partial<EquipmentLinkData> = () => ({}),
): Promise<Links> {
	const links = await Promise.all(
		sources.map(async (source) => {
			const link = await resolve(source);
			return link ? [{ ...link, ...describe(source) }] : [];
		}),
	);
	return links.flat();
}

async function resolve(source: Source): Promise<EquipmentLinkData | undefined> {
	const place = placeOf(source);
	if (!place?.file) return undefined;
	const map = await app.staticData.getInstanceMap(`instance/${place.file}`);
	const npc = map?.getObjectById(source.objId);
	return (
		npc && {
			campaignName: campaignTitle(place.row),
			campaignId: place.row.ident,
			campaignType: Number(place.row.type),
			npcName: npc.name ?? "",
			npcId: npc.ident,
			linkType: Number(npc.type),
			totalTime: npc.qtyLimit ?? 0,
		}
	);
}
