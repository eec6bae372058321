/*
 * Fills a player's card from either of two server messages. The setter hands the message to
 * describe, which brings both shapes to one name, one level and a list of facts, then draws these
 * and fits the node's height to them. RankView measures the card right after it sets info, so the
 * height must be ready by the end of the setter.
 */
import { Avatar } from "#core/common/Avatar";
import { FactRows } from "#core/look/FactRows";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";

/** A player of the old world, or one of the season map. */
export type PlayerCard =
	| ReceivedRecord<typeof P.S_2_C_FOLLOWER_INFO>
	| ReceivedRecord<typeof P.S_2_C_NEWWORLD_PLAYER_INFO>;

/** A player's card beside a row of a ranking. */
export class RankPopInfo extends Component {
	set info(card: PlayerCard) {
		const { node } = this;
		const { name, level, facts } = describe(card);
		node.part("icon", Avatar).show(card.img_type, card.img_id);
		node.part("res_name", Label).text = name;
		node.part("level", Label).text = `Lv.${level}`;
		// A missing or empty value, such as an empty legion_name, gets the filler text.
		node
			.part("facts", FactRows)
			.show(
				facts.map(([key, value]) => [
					lang(key),
					value || lang("legion.battle.signin.label3"),
				]),
			);
		// Two facts give 124 + 2 * 44 = 212, four give 300.
		node.height = HEAD + facts.length * ROW;
	}
}

const HEAD = 124;
const ROW = 44;

interface Description {
	readonly name: string;
	readonly level: number;
	/** Keys of titles, and values that may be missing. */
	readonly facts: readonly (readonly [title: string, value?: string])[];
}

function describe(card: PlayerCard): Description {
	// The season map's message is known by its world_area_id; the check also narrows the type for
	// both branches.
	if (!("world_area_id" in card))
		return {
			name: card.name,
			level: card.level,
			facts: [
				["area.armyGroup", card.legion_name],
				["bug.other75", lang("bug.other76")],
			],
		};
	const { prestigeConfig, worldMap } = app.staticData;
	return {
		name: card.player_name,
		level: card.lvl,
		facts: [
			["area.official", prestigeConfig.getOfficerByPrestige(card.honor)?.name],
			["area.armyGroup", card.corpsName],
			[
				"area.locate",
				worldMap.getWorldName(card.world_area_id) +
					card.area_zone_index +
					lang("vassalage7"),
			],
			["bug.other75", lang("bug.other77")],
		],
	};
}
