import { colors } from "#core/look/colors";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { lang } from "#static_data/lang";

/** A fight between two players. */
export interface Duel {
	/** When it took place: a round, an age. */
	readonly heading: string;
	readonly names: readonly [first: string, second: string];
	/** Stand below the names. */
	readonly notes?: readonly [first: string, second: string];
	readonly isFirstWin: boolean;
	replay(): void;
}

/** Draws a `DuelRow`; null leaves it blank. */
export class DuelLine extends ListItem<Duel | null> {
	override setData(duel: Duel | null): void {
		const content = this.node.need("duel");
		content.active = duel !== null;
		if (!duel) return;
		content.part("heading", Label).text = duel.heading;
		content.part("replay", Button).onClick(duel.replay);
		for (const [i, name] of duel.names.entries()) {
			const side = content.need(`side${i}`);
			const hasWon = duel.isFirstWin === (i === 0);
			side.part("result", Label).setFields(resultLook(hasWon));
			side.part("texts/name", Label).text = name;
			const note = side.part("texts/note", Label);
			note.text = duel.notes?.[i] ?? "";
			note.node.active = note.text !== "";
		}
	}
}

/** Text and colour of a win or a loss. */
export const resultLook = (hasWon: boolean) =>
	hasWon
		? { text: lang("dialog.competition.text64"), color: colors.gain }
		: { text: lang("dialog.competition.text66"), color: colors.shortage };

/** A name behind its server's. */
export const withServer = (server: string, name: string): string =>
	`[${server}]${name}`;
