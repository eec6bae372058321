import { isClosed } from "#core/config/closedScreens";
import { DataTable } from "./DataTable";
import { MenuGroupData } from "./MenuGroupData";
import { MenuItemData } from "./MenuItemData";
import type { MainCityDialogConfigTable } from "./Tables";

/** Tabs of the tabbed windows, and the dialogs of the main city's buildings. */
export class MainCityDialogConfig extends DataTable<MainCityDialogConfigTable> {
	private readonly items: ReadonlyMap<number, MenuItemData> = new Map(
		this.data.MenuItem?.map((row) => [row.id, new MenuItemData(row)]),
	);
	private readonly groups: ReadonlyMap<number, MenuGroupData> = new Map(
		this.data.MenuGroup?.map((row) => [
			row.id,
			new MenuGroupData(row, this.items),
		]),
	);

	getDialogById(
		id: number,
	): MainCityDialogConfigTable["Dialog"][number] | null {
		return this.data.Dialog?.find((row) => row.id === id) ?? null;
	}

	getMenuItemById(id: number | string): MenuItemData | undefined {
		return this.items.get(Number(id));
	}

	/** The level from which a tab is offered; 0 when there is no such tab. */
	getFuncLimitLevelById(id: number | string): number {
		return this.getMenuItemById(id)?.lvl ?? 0;
	}

	checkLevel(id: number | string, level: number): boolean {
		return level >= this.getFuncLimitLevelById(id);
	}

	/** Path of the tab's panel, empty when it has none. */
	getMenuItemPathById(id: number | string): string {
		return this.getMenuItemById(id)?.path ?? "";
	}

	/** The window of that id, else the first one with such a tab. */
	getMenuGroup(id: number | string): MenuGroupData | undefined {
		const type = Number(id);
		return (
			this.groups.get(type) ??
			[...this.groups.values()].find((group) => group.hasType(type))
		);
	}

	getGroupId(id: number | string): number {
		return this.getMenuGroup(id)?.id ?? Number(id);
	}

	/** Whether the common window can't be opened on this id. That of a whole window leads on to any tab that is left. */
	isClosed(id: number | string): boolean {
		const type = Number(id);
		return isClosed(type) && !this.groups.get(type)?.qualifiedItems.length;
	}

	/** Tabs that the role is offered now beside this one. */
	getMenus(id: number | string): number[] {
		return this.getMenuGroup(id)?.qualifiedItemIds ?? [Number(id)];
	}
}
