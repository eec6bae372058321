/*
 * Builds a scrolling popup of explanations from a table of text numbers. Each section is flattened
 * into its heading followed by its paragraphs, so the two sections give 12 entries in one column.
 */
import { ScrollColumn } from "#look/lists";
import { ListText } from "#look/texts";
import { Popup, SectionTitle } from "#look/windows";
import { GeneralAppointStageExplainView } from "#modules/general/stage/GeneralAppointStageExplainView";

/**
 * The other widths follow from this: 896 for the popup, 820 for the scroll area and 784 for a
 * paragraph.
 */
const WIDTH = 800;
/** Numbers of texts: a heading, and its paragraphs. */
const SECTIONS = [
	[7434, [7436, 7437, 7438, 7439, 7440, 7441, 7442, 7443]],
	[7435, [7444, 7445]],
] as const;

export default (
	<GeneralAppointStageExplainView name="explain_ui">
		<Popup title="#7433#" width={WIDTH + 96}>
			<ScrollColumn name="text" size={[WIDTH + 20, 470]} width={WIDTH} gap={11}>
				{SECTIONS.flatMap(([heading, paragraphs]) => [
					<SectionTitle title={`#${heading}#`} size={[WIDTH, 34]} />,
					...paragraphs.map((id) => (
						<ListText
							text={`#${id}#`}
							size={[WIDTH - 16, 0]}
							overflow="grow"
							align="left"
						/>
					)),
				])}
			</ScrollColumn>
		</Popup>
	</GeneralAppointStageExplainView>
);
