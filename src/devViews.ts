import { CommonView } from "#core/common/CommonView";
import { ViewModule as V } from "#core/enum/ViewModule";
import { type Samples, until } from "#core/view/samples";
import { ViewBase } from "#core/view/ViewBase";
import { clock } from "#engine/clock";
import type { Element } from "#engine/jsx-runtime";
import { app } from "#framework/app";
import { openView } from "#utils/ui";
import { hasPrefab, loadPrefab } from "./prefabs";

/** A view or a tab, and the way to open it alone. */
export interface LoneView {
	/** Its name in `ViewModule`, or "tab" and its menu id; a further state follows after a dot. */
	readonly name: string;
	readonly prefab: string;
	readonly open: () => unknown;
}

/** The common window ignores a second choice of a tab for less than this many ms. */
const BETWEEN_CHOICES = 400;

const sampleFiles = import.meta.glob<Samples>("./**/*.samples.ts", {
	import: "default",
});

/** Every view and tab that has been built, or those that are wanted. The tables must be loaded. */
export async function loneViews(
	isWanted: (view: LoneView) => boolean = () => true,
): Promise<LoneView[]> {
	const plain = plainViews();
	const views = new Map(plain);
	const sampled = new Set<string>();
	for (const [name, open] of await loadSamples()) {
		const view = plain.get(name.replace(/\..*/, ""));
		if (!view) throw new Error(`${name} has a sample but no prefab`);
		if (sampled.has(name)) throw new Error(`${name} has two samples`);
		sampled.add(name);
		if (open) views.set(name, { ...view, name, open });
		else views.delete(name);
	}
	const wanted = [...views.values()].filter(isWanted);
	const roots = await Promise.all(wanted.map((v) => loadPrefab(v.prefab)));
	const tabs = new Set(menuItems().map(({ path }) => path));
	// Rows and panels have ids too, and so have some tabs.
	const opensAlone = ({ name, prefab }: LoneView, at: number) =>
		name.startsWith("tab") || (!tabs.has(prefab) && isView(roots[at]));
	return wanted
		.filter((view, at) => sampled.has(view.name) || opensAlone(view, at))
		.sort(
			(a, b) =>
				Number(leavesOldWorld(a)) - Number(leavesOldWorld(b)) ||
				a.prefab.localeCompare(b.prefab),
		);
}

/** These come last: on the season map the role has no guild, and it can't return at once. */
const leavesOldWorld = ({ prefab }: LoneView) =>
	prefab.includes("modules/new_world/");

async function loadSamples(): Promise<[string, LoneView["open"] | null][]> {
	const files = await Promise.all(
		Object.values(sampleFiles).map((load) => load()),
	);
	return files.flatMap(Object.entries);
}

/** Whatever has an id and a prefab, opened without arguments. */
function plainViews(): Map<string, LoneView> {
	const views = Object.entries<string>(V).map(([name, prefab]) => ({
		name,
		prefab,
		open: () => openView(prefab),
	}));
	const tabs = menuItems().map(({ id, path }) => ({
		name: `tab${id}`,
		prefab: path,
		open: () => openTab(id),
	}));
	return new Map(
		[...views, ...tabs]
			.filter(({ prefab }) => hasPrefab(prefab))
			.map((view) => [view.name, view]),
	);
}

const menuItems = () => app.staticData.mainCityDialogConfig.data.MenuItem ?? [];

/** Also a tab that the role is not offered now. */
async function openTab(id: number): Promise<void> {
	openView(V.COMMON_VIEW, id);
	const { mainCityDialogConfig: menu } = app.staticData;
	const offered = menu.getMenus(id);
	// The id of a window that isn't one of its tabs opens the first of them.
	const isWindow = menu.getMenuGroup(id)?.hasType(id) === false;
	if (isWindow || offered.includes(id)) return;
	const view = await until(() => app.ui.getView(V.COMMON_VIEW, id));
	await new Promise<void>((go) => clock.after(BETWEEN_CHOICES, go));
	if (view instanceof CommonView) view.updateHeadMenu(id, [...offered, id]);
}

function isView(root: Element | undefined): boolean {
	const others = (root?.props.with ?? []) as readonly Element[];
	return [root, ...others].some(
		(element) => element?.type.prototype instanceof ViewBase,
	);
}
