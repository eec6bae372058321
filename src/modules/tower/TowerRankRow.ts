/*
 * Draws one row of the tower ranking, with the top ranks in colours of their own, and marks the
 * row that is tapped.
 */
import { colors } from "#core/look/colors";
import { RankMark } from "#core/look/RankMark";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";

interface Climber {
	readonly rank: number;
	readonly curPassNo: number;
	readonly playerName: string;
	readonly countryId: number;
}

const NAME_BYTES = 21;
/**
 * Indexed by rank - 1: ranks 1 to 3 take these in order, and rank 4 finds nothing and falls back
 * to the body colour.
 */
const TOP_COLORS = ["#cc9900", "#ffcc00", "#ffff66"];

/**
 * Country ids count from 1, so id 2 reads the second name. An id outside 1 to 3 gives an empty
 * text.
 */
const countryName = (id: number) =>
	[
		lang("tower.country.su"),
		lang("tower.country.wu"),
		lang("tower.country.wei"),
	][id - 1] ?? "";

/** A lord in the tower's ranking; a tap marks the row. */
export class TowerRankRow extends ListItem<Climber> {
	override setData({ rank, curPassNo, playerName, countryId }: Climber): void {
		const { node } = this;
		const color = TOP_COLORS[rank - 1] ?? colors.body;
		node.part("rank", RankMark).rank = rank;
		node.part("level", Label).setFields({ text: curPassNo, color });
		node.part("role_name", Label).setFields({
			text: StringUtil.strEllipsis(playerName, NAME_BYTES),
			color,
		});
		node
			.part("country", Label)
			.setFields({ text: countryName(countryId), color });
		node.ensure(Button).onClick(() => {
			// Goes through all row frames under the same parent, so choosing this one clears the
			// mark on the others. A row without a parent marks nothing.
			for (const row of node.parentNode?.all(RowFrame) ?? [])
				row.isChosen = row.node === node;
		});
	}
}
