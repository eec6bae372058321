import { STAMPS } from "#core/enum/goodsKinds";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { TOKEN_MERGE_LEVEL } from "#rules/storeRules";
import { Feature } from "../../Feature";
import "../equipment/past";
import { createItem } from "../items";

/** Rows of the table of items: lucky bags, gifts, a box of equipment and one of stones. */
const COMMON_BOXES = [324, 349, 359, 341];
/** One of each further kind of box and token. */
const RARE_BOXES = [326, 331, 336, 342, 343, 345, 346, 347, 348, 350, 721, 842];
const KEEPSAKES = [20, 23, 54];

/** Gives a role with a past some boxes that it has not opened yet, stamps, keepsakes and draw tokens. */
export const hoard = new Feature("hoard");

hoard.past((role) => {
	for (const [i, kind] of COMMON_BOXES.entries())
		createItem(role, kind, { count: 12 - 3 * i });
	role.gain(...STAMPS.map((type, i) => ({ type, id: 2 + i, num: 3 - i })));
	if (role.level < TOKEN_MERGE_LEVEL) return;
	for (const kind of RARE_BOXES) createItem(role, kind);
	role.gain(
		{ type: Kind.EX_APPOINT_TICKET, num: 25 },
		...KEEPSAKES.map((id) => ({ type: Kind.TOKEN, id, num: 24 })),
	);
});
