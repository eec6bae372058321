import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { ToggleGroup } from "#engine/ToggleGroup";
import { RadioButton } from "#look/fields";
import { ListText } from "#look/texts";
import { SectionTitle } from "#look/windows";

/** Who may join a team that is being founded. */
export const TeamLimits = ({
	width,
	...props
}: NodeProps & { width: number }) => (
	<ToggleGroup {...props}>
		{["不限", "仅限本国", "仅限本军团"].map((text, i) => (
			<RadioButton text={text} size={[width, 60]} y={-62 * i} isOn={!i} />
		))}
	</ToggleGroup>
);

/** How teams fight. */
export const TeamRules = ({
	text,
	width,
	...props
}: NodeProps & { text: string; width: number }) => (
	<Group {...props}>
		<SectionTitle title="战规" size={[width, 34]} />
		<ListText
			text={text}
			size={[width - 8, 0]}
			y={-28}
			anchor={[0.5, 1]}
			align="left"
			overflow="grow"
		/>
	</Group>
);
