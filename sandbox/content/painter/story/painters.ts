import type { PictureRule } from "../painters";
import { adviser, hero, lord, teacher } from "./figures";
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
import {
	countryName,
	dark,
	darkCorners,
	hand,
	inkStroke,
	oblongLight,
	roundLight,
	silkBanner,
	speech,
} from "./signs";
import { rebelCry, uprising } from "./uprising";

/** What a newcomer sees first: the choice of a country, and the adviser who leads him. */
export const storyPainters: readonly PictureRule[] = [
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
	[/^ui\/guide\/hero_(shu|wu|wei)$/, hero],
	[/^ui\/guide\/banner_(shu|wu|wei)$/, silkBanner],
	[/^ui\/guide\/name_(shu|wu|wei)$/, countryName],
	[/^ui\/guide\/stroke$/, inkStroke],
	[/^ui\/guide\/speech$/, speech],
	[/^ui\/guide\/dark$/, dark],
	[/^ui\/guide\/dark_corners$/, darkCorners],
	[/^ui\/guide\/hand$/, hand],
	[/^ui\/guide\/light_oblong$/, oblongLight],
	[/^ui\/guide\/light_round$/, roundLight],
	[/^images\/guide\/story_uprising$/, uprising],
	[/^images\/guide\/words_uprising$/, rebelCry],
	[/^images\/guide\/guideteacher$/, teacher],
	[/^images\/guide\/guide_img_zhangbao[12]$/, adviser],
];
