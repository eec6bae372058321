import { RankMark } from "#core/look/RankMark";
import { RowFrame } from "#core/look/RowFrame";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Avatar } from "./Avatar";
import { CountryFlag } from "./CountryFlag";

/** Somebody in a ranking. What is left out is not shown. */
export interface Ranked {
	/** From 1; 0 is somebody who is not ranked. */
	readonly rank: number;
	readonly name: string;
	readonly country?: number;
	readonly avatar?: readonly [type: number, id: number];
	/** Stands below the name: a level, a legion. */
	readonly note?: string;
	/** One for each of the row's columns. */
	readonly values?: readonly (string | number)[];
	/** The player's own row stands out. */
	readonly isOwn?: boolean;
}

/** Draws a `RankRow`. */
export class RankLine extends ListItem<Ranked> {
	override setData(ranked: Ranked): void {
		const { node } = this;
		const { country, avatar, note = "", values = [] } = ranked;
		node.ensure(RowFrame).isChosen = ranked.isOwn ?? false;
		node.part("rank", RankMark).rank = ranked.rank;

		const portrait = node.part("who/avatar", Avatar);
		portrait.node.active = avatar !== undefined;
		if (avatar) portrait.show(...avatar);
		const flag = node.part("who/flag", CountryFlag);
		flag.node.active = country !== undefined;
		if (country !== undefined) flag.country = country;
		node.part("who/texts/name", Label).text = ranked.name;
		const below = node.part("who/texts/note", Label);
		below.text = note;
		below.node.active = note !== "";

		for (const [i, column] of node.need("values").all(Label).entries())
			column.text = values[i] ?? "";
	}
}

/** Draws an `OwnRankRow`, which shows from then on. */
export class OwnRankLine extends RankLine {
	override setData(ranked: Omit<Ranked, "isOwn">): void {
		this.node.active = true;
		super.setData({ ...ranked, isOwn: true });
	}
}
