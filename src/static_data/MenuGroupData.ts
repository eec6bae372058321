/*
 * Resolves a window's comma-separated tab ids to shared MenuItemData objects once, on
 * construction. Which of them are offered is worked out on each read, from the items' own
 * isQualified.
 */
import type { MenuItemData } from "./MenuItemData";
import { nameMissing } from "./missing";
import type { MainCityDialogConfigTable } from "./Tables";

type GroupRow = MainCityDialogConfigTable["MenuGroup"][number];

/** Tabs that share one window. */
export class MenuGroupData {
	/** A `MOUDLE_TYPE`. */
	readonly id: number;
	readonly default: number;
	readonly lvLimit: number;
	readonly passcam: number;
	/** Ids of the tabs, separated by commas. */
	readonly menusId: string;
	readonly label: string;
	readonly menuIdList: readonly number[];
	readonly menuItems: readonly MenuItemData[];

	constructor(row: GroupRow, items: ReadonlyMap<number, MenuItemData>) {
		this.id = row.id;
		this.default = row.default;
		this.lvLimit = row.lvLimit;
		this.passcam = row.passcam;
		this.menusId = row.menusId;
		this.label = row.label;
		// An entry that is not a number becomes 0 and keeps its place: "3,x" gives [3, 0].
		this.menuIdList = row.menusId
			.split(",")
			.map((id) => Number.parseInt(id, 10) || 0);
		this.menuItems = this.menuIdList.flatMap((id) => {
			const item = items.get(id);
			// An unknown tab is reported and left out of menuItems, but its id stays in
			// menuIdList, so hasType still finds it.
			if (!item) nameMissing(`the tab ${id} of the window ${row.id}`);
			return item ?? [];
		});
	}

	hasType(id: number): boolean {
		return this.menuIdList.includes(id);
	}

	/** Tabs that the role is offered now. */
	get qualifiedItems(): MenuItemData[] {
		return this.menuItems.filter((item) => item.isQualified);
	}

	get qualifiedItemIds(): number[] {
		return this.qualifiedItems.map((item) => item.id);
	}
}
