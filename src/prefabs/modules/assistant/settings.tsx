/*
 * Holds the window and the box templates that the assistant's settings prefabs share.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Frame } from "#core/look/Frame";
import { Layout } from "#engine/Layout";
import { CheckBox, RadioButton } from "#look/fields";
import { Popup, SectionTitle } from "#look/windows";

const WIDTH = 684;
/**
 * Three boxes with two gaps of 4 take 668 of the 672 that the group's padding leaves, so wider
 * boxes would break the row.
 */
const BOX = [220, 56] as const;

/**
 * Spread as props into each settings component, so the keys must match its prop names.
 */
export const boxes = {
	check: <CheckBox size={BOX} />,
	radio: <RadioButton size={BOX} />,
	group: (
		<Layout size={[WIDTH, 0]} direction="column" hug="height" gap={6}>
			<SectionTitle name="heading" size={[WIDTH, 34]} />
			<Layout
				name="layout"
				size={[WIDTH, 0]}
				direction="grid"
				hug="height"
				gap={4}
				padding={[12, 6, 0, 6]}
				with={[<Frame frame="well" />]}
			/>
		</Layout>
	),
};

/**
 * The "groups" column starts empty and grows with its content.
 */
export const settingsWindow = (
	<Popup title="#3638#" width={760}>
		<Layout
			name="groups"
			size={[WIDTH, 0]}
			direction="column"
			hug="height"
			gap={14}
		/>
		<ConfirmRow name="buttons" confirmText="#2967#" />
	</Popup>
);
