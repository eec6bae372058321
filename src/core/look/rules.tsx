import { RulesView } from "#core/common/RulesView";
import { RichText } from "#engine/RichText";
import { colors } from "./colors";
import { Popup } from "./windows";

/** A whole view with a few numbered rules. */
export const RulesWindow = ({
	title,
	rules,
}: {
	title: string;
	rules: readonly string[];
}) => (
	<RulesView name="rules">
		<Popup title={title} width={760}>
			<RichText
				text={rules.map((rule, i) => `${i + 1}. ${rule}`).join("\n")}
				fontSize={22}
				lineHeight={38}
				color={colors.body}
				maxWidth={684}
			/>
		</Popup>
	</RulesView>
);
