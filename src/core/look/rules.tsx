import { RulesView } from "#core/common/RulesView";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { colors } from "./colors";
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

interface RulesProps {
	rules: readonly string[];
}

/** A numbered line for each rule. */
export const Rules = ({ rules }: RulesProps) => (
	<Paragraph text={rules.map((rule, i) => `${i + 1}. ${rule}`).join("\n")} />
);

/** A whole view with a few numbered rules. */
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
