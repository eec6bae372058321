/*
 * Opens the book windows with fixed arguments, keyed by window name.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { openView } from "#utils/ui";

/**
 * The satisfies clause checks the entries against Samples and still keeps the exact keys in the
 * type.
 */
export default {
	MILITARYBOOK_GET: () => openView(V.MILITARYBOOK_GET, 3),
	MILITARYBOOK_SKILL: () => openView(V.MILITARYBOOK_SKILL, 1, 2),
	MILITARYBOOK_LEVELUP: () => openView(V.MILITARYBOOK_LEVELUP, 1),
	MILITARYBOOK_RANKUP: () => openView(V.MILITARYBOOK_RANKUP, 2, 1),
	MILITARYBOOK_EXCHANGE: () => openView(V.MILITARYBOOK_EXCHANGE, 3),
	MilitaryBook_FRAGSCHOOSE: () => openView(V.MilitaryBook_FRAGSCHOOSE, 3, 1),
} satisfies Samples;
