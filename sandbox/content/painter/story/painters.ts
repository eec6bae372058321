import type { Painter } from "../painters";
import { lord, teacher } from "./figures";
import { dusk, verse } from "./opening";
import { realmLand, realmMap } from "./realmMap";
import {
	board,
	brocade,
	clouds,
	countryFlag,
	desk,
	headFrame,
	rod,
} from "./scroll";

/** What a newcomer sees first: the choice of a country, and the adviser who leads him. */
export const storyPainters: readonly (readonly [
	paths: RegExp,
	painter: Painter,
])[] = [
	[/^ui\/new_role\/dusk$/, dusk],
	[/^ui\/new_role\/verse_[123]$/, verse],
	[/^ui\/new_role\/desk$/, desk],
	[/^ui\/new_role\/rod$/, rod],
	[/^ui\/new_role\/brocade$/, brocade],
	[/^ui\/new_role\/board$/, board],
	[/^ui\/new_role\/map$/, realmMap],
	[/^ui\/new_role\/land_(shu|wu|wei)$/, realmLand],
	[/^ui\/new_role\/flag_(shu|wu|wei)$/, countryFlag],
	[/^ui\/new_role\/clouds$/, clouds],
	[/^ui\/new_role\/lord_[123]$/, lord],
	[/^ui\/new_role\/head_[123]$/, headFrame],
	[/^images\/guide\/guideteacher$/, teacher],
];
