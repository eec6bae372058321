import { RulesView } from "#core/common/RulesView";
import { Group } from "#engine/Group";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { colors } from "./colors";
import { Frame } from "./Frame";
import { LEFT } from "./places";
import { PartTitle } from "./texts";
import { Popup } from "./windows";

/** A paragraph of a pop-up that is 760 wide. */
export const Paragraph = (props: NodeProps & Fields<RichText>) => (
	<RichText
		fontSize={22}
		lineHeight={36}
		color={colors.body}
		maxWidth={684}
		{...props}
	/>
);

/** What a rule is about, in two to four characters, and what it says. */
export type Rule = readonly [about: string, text: string];

interface RulesProps {
	rules: readonly Rule[];
}

const ABOUT = 108;

/** A row for each rule. */
export const Rules = ({ rules }: RulesProps) => (
	<Layout direction="column" hug="both" gap={8}>
		{rules.map(([about, text]) => (
			<Layout
				size={[684, 0]}
				hug="height"
				padding={[20, 11, 20, 11]}
				gap={16}
				with={[<Frame frame="well" />]}
			>
				<Group size={[ABOUT, 30]}>
					<PartTitle text={about} fontSize={24} anchor={LEFT} x={-ABOUT / 2} />
				</Group>
				<Paragraph text={text} fontSize={20} lineHeight={28} maxWidth={520} />
			</Layout>
		))}
	</Layout>
);

/** A whole view with a few rules. */
export const RulesWindow = ({
	title,
	rules,
}: RulesProps & { title: string }) => (
	<RulesView name="rules">
		<Popup title={title} width={760}>
			<Rules rules={rules} />
		</Popup>
	</RulesView>
);
