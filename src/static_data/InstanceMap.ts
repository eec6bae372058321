import { NpcTypeEnum } from "#core/enum/CampaignEnum";
import { nameMissing } from "./missing";
import type { CampaignMap } from "./Tables";

export type MapObject = CampaignMap["Object"][string];
export type Troop = CampaignMap["Troop"][string];

/** Reader over one campaign's map: its foes, their troops, and how far it is cleared. */
export class InstanceMap {
	/** Ids of an elite map's objects in fighting order. */
	private order: number[] = [];

	constructor(public data: Readonly<Partial<CampaignMap>> = {}) {}

	setMapjson(map: CampaignMap): void {
		this.data = map;
		this.order = [];
	}

	getObjectById(id: number | string): MapObject | undefined {
		return this.data.Object?.[id];
	}

	getTroopById(id: number | string): Troop | undefined {
		return this.data.Troop?.[id];
	}

	/** In the order of their ids. */
	get objects(): MapObject[] {
		return Object.values(this.data.Object ?? {});
	}

	/** The first of an object's troops. */
	getTroopOf({ troops, ident, name }: MapObject): Troop | undefined {
		const [id = ""] = String(troops).split(",");
		const troop = this.getTroopById(id);
		if (!troop) nameMissing(`the troop ${id} of the foe ${ident}, ${name}`);
		return troop;
	}

	/** How many beaten objects clear the whole map. */
	getPassCounts(): number {
		return this.count((type) => type !== NpcTypeEnum.HIDE);
	}

	/** How many beaten objects finish the main line; teams and side ways are left out. */
	getNormalNpcCount(): number {
		return this.count(
			(type) =>
				type === NpcTypeEnum.NORMAL ||
				type === NpcTypeEnum.ELITE ||
				type === NpcTypeEnum.GENERAL,
		);
	}

	/** Whole percent of the map that the beaten objects make. */
	getCampaignProgress(beaten: readonly number[]): number {
		const all = this.getPassCounts();
		const done = beaten.filter((id) => this.getObjectById(id)).length;
		return all ? Math.min(100, Math.floor((done / all) * 100)) : 0;
	}

	/** Puts an elite map's objects into fighting order: each follows the one that must be beaten first. */
	sortMapObject(): void {
		const { objects } = this;
		this.order = [];
		let next = objects.find((object) => !object.premiseObjectId);
		while (next && !this.order.includes(next.ident)) {
			const { ident } = next;
			this.order.push(ident);
			next = objects.find((object) => object.premiseObjectId === ident);
		}
	}

	/** The objects beaten after so many steps of an elite map. */
	getSortAryByIndex(steps: number): number[] {
		if (!this.order.length) this.sortMapObject();
		return this.order.slice(0, steps);
	}

	private count(isCounted: (type: number) => boolean): number {
		return this.objects.filter(({ type }) => isCounted(type)).length;
	}
}
