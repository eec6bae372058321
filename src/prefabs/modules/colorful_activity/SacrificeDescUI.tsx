/*
 * Scrolls the rules and then the rewards in a popup. Titles and paragraphs have names but no text,
 * so the view supplies it; lines wrap at 660 to stay within the column's 664.
 */
import { ScrollColumn } from "#look/lists";
import { Paragraph } from "#look/rules";
import { Popup, SectionTitle } from "#look/windows";
import { SacrificeDescUI } from "#modules/sacrifice/SacrificeDescUI";

export default (
	<SacrificeDescUI name="SacrificeDescUI">
		<Popup title="祭天大典" width={760}>
			<ScrollColumn
				name="scroll"
				size={[684, 500]}
				width={664}
				align="left"
				gap={10}
			>
				<SectionTitle name="rulesTitle" size={[660, 34]} />
				<Paragraph name="rules" maxWidth={660} />
				<SectionTitle name="rewardsTitle" size={[660, 34]} />
				<Paragraph name="rewards" maxWidth={660} />
			</ScrollColumn>
		</Popup>
	</SacrificeDescUI>
);
