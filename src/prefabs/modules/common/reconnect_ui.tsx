/*
 * Covers the whole screen while the game reconnects: the dim mask takes the touches, and the
 * toast, as the later sibling, lies over it.
 */
import { ReconnectUI } from "#core/common/ReconnectUI";
import { Frame } from "#core/look/Frame";
import { InputBlocker } from "#engine/InputBlocker";
import { fill } from "#look/places";
import { BodyText } from "#look/texts";

export default (
	<ReconnectUI name="reconnect_ui" with={[fill]}>
		<Frame name="mask" frame="dim" with={[fill, <InputBlocker />]} />
		<Frame name="bg" frame="toast" size={[420, 56]}>
			<BodyText name="text" text="游戏重连中" />
		</Frame>
	</ReconnectUI>
);
