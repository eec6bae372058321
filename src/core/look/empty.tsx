import { StandIn } from "#core/common/StandIn";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { GiltButton } from "./buttons";
import { EmptyState } from "./things";
import { Popup } from "./windows";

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
		<Popup>
			<EmptyState text={text} picture={picture} size={[564, 140]} />
			<GiltButton name="lead" text={lead} active={lead !== ""} />
		</Popup>
	</Group>
);
