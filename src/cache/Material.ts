/*
 * Keeps what the role owns, by kind, as a plain number or as a list of item counts. Server
 * messages replace whole kinds or single counts, and an event follows so that views can read anew.
 * Materials live in a map of their own, which is copied into the kinds after a change. Code that
 * changes that map must therefore call `announceMaterials` afterwards, or the two disagree.
 */
import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { MavoCostEnum } from "#core/enum/MavoCostEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { report } from "#engine/fault";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** Items of one kind, each with its count. */
export type Stacks = [id: number, count: number][];

/** How much the role holds of one kind of goods. */
export type Amount = number | Stacks;

/** The resource warehouse: all that costs are checked against. */
export class Material extends Cache {
	/** What the role holds by kind, a `REWARD_GOODS_TYPE`. */
	readonly resource = new Map<number, Amount>();
	/** Counts of materials by their id. */
	readonly materialMap = new Map<number, number>();

	constructor() {
		super("Material");
		this.on(P.S_2_C_LOAD_RESOURCE_WAREHOUSE, ({ data }) => this.load(data));
		this.on(P.S_2_C_SKILL_CARD_INFO, ({ items }) =>
			this.updateResourceById(
				MavoCostEnum.SKILL_CARD,
				items.map((item) => [item.material_type, item.material_count]),
			),
		);
		this.on(P.S_2_C_ATT_STONE_INFO, ({ attStone }) =>
			this.updateResourceById(
				Kind.ATTSTONE,
				attStone.map(({ ident, count }) => [ident, count]),
			),
		);
		for (const id of [
			P.S_2_C_GENERAL_EXTRA_EXCHANGE_BY_TOKEN,
			P.S_2_C_GENERAL_EXTRA_TOKEN_SELL,
		] as const)
			this.on(id, ({ ident, num }) => this.setCount(Kind.TOKEN, ident, num));
		this.on(P.S_2_C_USE_CASH_GIFT, () =>
			this.updateResourceById(Kind.CASH_GIFT, 0),
		);
		this.on(P.S_2_C_MATERIALS_COUNT, ({ materail_ary }) => {
			// Cleared first, so that materials which this message no longer names count as 0.
			this.materialMap.clear();
			for (const { material_type, material_num } of materail_ary)
				this.materialMap.set(material_type, material_num);
			// Comes before the event below, so that its listeners find both maps up to date.
			this.announceMaterials();
			events.emit(EventEnum.MATERIAL_UPDATE);
		});
		this.on(
			P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_LIST,
			({ items }) => {
				// Unlike the message above, this one leaves materials that it doesn't name alone.
				for (const { id, num } of items) this.materialMap.set(id, num);
				this.announceMaterials();
			},
		);
	}

	getItemById(kind: number): Amount {
		// An unknown kind gives the number 0 even if it would later hold a list, so callers must
		// handle both forms.
		return this.resource.get(kind) ?? 0;
	}

	/** The amount of a kind; with the id of an item, how many of it. */
	getResourceCount(kind: number): Amount;
	getResourceCount(kind: number, id: number): number;
	getResourceCount(kind: number, id?: number): Amount {
		const amount = this.getItemById(kind);
		// The id matters only for lists: 500 stays 500 whatever the id, while [[7, 3]] gives 3 for
		// id 7 and 0 for id 8.
		return typeof amount === "object" && id !== undefined
			? countOf(amount, id)
			: amount;
	}

	updateResourceById(kind: number, amount: Amount, emit = true): void {
		this.resource.set(kind, amount);
		// With `emit` false the amount is stored silently.
		if (emit) events.emit(EventEnum.GENERAL_FEAST_RESOURCES_INFO);
	}

	/** Books a change that the server sends no new counts for. */
	addMaterials(changes: readonly { id: number; num: number }[]): void {
		// The held count is read anew for each change, so an id named twice adds up: 5 with +2 and
		// +3 becomes 10.
		for (const { id, num } of changes)
			this.materialMap.set(id, this.getMaterialCountByMaterialId(id) + num);
		this.announceMaterials();
	}

	getMaterialCountByMaterialId(id: number): number {
		return this.materialMap.get(id) ?? 0;
	}

	getMaterialCountById(id: number): number {
		return countOf(this.getItemById(MavoCostEnum.MATERIAL), id);
	}

	getSkillCountById(id: number): number {
		return countOf(this.getItemById(MavoCostEnum.SKILL_CARD), id);
	}

	/** An unreadable text leaves everything as it was. */
	private load(data: string): void {
		try {
			// Parsing comes before the clearing, so a failure here leaves the old amounts in
			// place.
			const entries = Object.entries<Amount>(JSON.parse(data));
			this.resource.clear();
			// JSON keys are text, but lookups use numbers.
			for (const [kind, amount] of entries)
				this.resource.set(Number(kind), amount);
		} catch (error) {
			report("reading the resource warehouse", error);
			return;
		}
		events.emit(EventEnum.GENERAL_FEAST_RESOURCES_INFO);
	}

	private setCount(kind: number, id: number, count: number): void {
		const held = this.getItemById(kind);
		// A number has no items to keep, so the list starts empty. Otherwise the copy leaves the
		// old array untouched, and a known id keeps its place: [[1, 4], [2, 6]] with 5 for id 2
		// becomes [[1, 4], [2, 5]].
		const stacks = new Map(typeof held === "number" ? [] : held);
		this.updateResourceById(kind, [...stacks.set(id, count)]);
	}

	private announceMaterials(): void {
		this.updateResourceById(MavoCostEnum.MATERIAL, [...this.materialMap]);
	}
}

function countOf(amount: Amount, id: number): number {
	// A plain number knows no items, so the answer is 0, unlike in `getResourceCount`.
	if (typeof amount === "number") return 0;
	return amount.find(([item]) => item === id)?.[1] ?? 0;
}
