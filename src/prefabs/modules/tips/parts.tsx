/*
 * Builds one tip layout for many kinds of goods: a head with cell and name, then a description and
 * a count, with the level line hidden at first.
 */
import { ItemCell } from "#core/look/ItemCell";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { NoteText, ValueText } from "#look/texts";
import { TipsBox, tipsWidth } from "#look/tips";
import type { HeadedTipsItem } from "#modules/tips/HeadedTipsItem";

/**
 * Side of the square cell, flush with the head's left edge; the texts start 14 after it and end at
 * the right edge.
 */
const CELL = 64;

/** The tip of goods, with the component that fills it. */
export const goodsTips = (Body: new () => HeadedTipsItem, Cell = ItemCell) => (
	<TipsBox with={[<Body />]}>
		<Group name="head" size={[tipsWidth, CELL]}>
			<Cell name="icon_parent" size={[CELL, CELL]} x={(CELL - tipsWidth) / 2} />
			<Layout
				name="texts"
				direction="column"
				align="left"
				valign="middle"
				gap={4}
				size={[tipsWidth - CELL - 14, CELL]}
				x={(CELL + 14) / 2}
			>
				<ValueText name="res_name" fontSize={24} />
				<NoteText name="level" active={false} />
			</Layout>
		</Group>
		<RichText name="des" fontSize={20} maxWidth={tipsWidth} />
		<NoteText name="count" />
	</TipsBox>
);
