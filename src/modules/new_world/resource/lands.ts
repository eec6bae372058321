/*
 * Look-ups and wording shared by the resource lands: the table rows of a page, the name of a type,
 * the occupier line, and whether the role holds a land.
 */
import { RedLandType } from "#core/enum/NewWorldEnum";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { RLRes1Row } from "#static_data/Tables";
import { StringUtil } from "#utils/StringUtil";

export const FIRST_PAGE = 1;
export const LAST_PAGE = 2;

/**
 * Every page but the first reads RLRes2. A missing table gives an empty list.
 */
export const landsOfPage = (page: number): RLRes1Row[] =>
	Object.values(
		app.staticData.getByName(page === FIRST_PAGE ? "RLRes1" : "RLRes2")?.json
			.Object ?? {},
	);

export const landName = (type: number): string =>
	app.staticData.types.getTypesByKeyAndIdent("RedLandYield", type)?.name ?? "";

/** Whether the role holds this land. The small one has no id. */
export function holds(page: number, { ident, type }: RLRes1Row): boolean {
	const held = app.role.newWorld.personalRes;
	// Ignores the page passed in: a small land counts as held on either page once the holding is
	// index 1, ident 0.
	if (type === RedLandType.SMALL)
		return held?.index === FIRST_PAGE && held.ident === 0;
	return held?.index === page && held.ident === ident;
}

export const occupierText = (count: string | number): string =>
	StringUtil.richOutLine(
		lang("newWorld.redland.exploit") + StringUtil.green(count),
	);
