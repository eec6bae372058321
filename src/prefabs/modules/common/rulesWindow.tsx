/*
 * Turns a record of headings and texts into a popup. Sections follow the order of the record's
 * keys, where whole-number keys would come first.
 */
import { RulesView } from "#core/view/RulesView";
import { BodyText } from "#look/texts";
import { Popup, SectionTitle } from "#look/windows";

/**
 * Paragraphs are 56 narrower than their headings.
 */
const WIDTH = 684;

/** Explains a feature: a paragraph under each heading. */
export const rulesWindow = (
	name: string,
	title: string,
	rules: Readonly<Record<string, string>>,
) => (
	<RulesView name={name}>
		<Popup title={title} width={760} gap={8}>
			{Object.entries(rules).flatMap(([heading, text]) => [
				<SectionTitle title={heading} size={[WIDTH, 34]} />,
				<BodyText text={text} overflow="grow" size={[WIDTH - 56, 0]} />,
			])}
		</Popup>
	</RulesView>
);
