import { StandIn } from "#core/common/StandIn";
import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { GiltButton } from "./buttons";
import { SmallFrame } from "./SmallFrame";
import { EmptyState } from "./things";
import { Popup } from "./windows";

const STATE = [564, 140] as const;
const TOP = 84;
const FOOT = 116;
/** Every pop-up that has only this to say is as wide. */
const WIDTH = 640;

/** In a window with buttons at its foot, which is no larger than the message and these while it shows. */
export const EmptyList = (props: { text: string; picture?: string }) => (
	<EmptyState
		name="empty"
		active={false}
		size={STATE}
		{...props}
		with={[
			<Align top={TOP} />,
			<SmallFrame width={WIDTH} height={TOP + STATE[1] + FOOT} />,
		]}
	/>
);

/** The same in the column of a pop-up that is as high as its content. */
export const EmptyColumn = (props: { text: string; picture?: string }) => (
	<EmptyState
		name="empty"
		active={false}
		size={STATE}
		{...props}
		with={[<SmallFrame width={WIDTH} />]}
	/>
);

interface EmptyPopupProps extends NodeProps {
	text: string;
	picture?: string;
	/** The text of a button that leads on: to a tab, or else back to the screen below. */
	lead?: string;
	tab?: number;
}

/** Beside the frame of a pop-up, it stands in for that while there is nothing to show. */
export const EmptyPopup = ({
	text,
	picture,
	lead = "",
	tab,
	...props
}: EmptyPopupProps) => (
	<Group name="empty" active={false} {...props} with={[<StandIn tab={tab} />]}>
		<Popup width={WIDTH}>
			<EmptyState name="state" text={text} picture={picture} size={STATE} />
			<GiltButton name="lead" text={lead} active={lead !== ""} />
		</Popup>
	</Group>
);
