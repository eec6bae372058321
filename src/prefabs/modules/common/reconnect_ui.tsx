import { ReconnectUI } from "#core/common/ReconnectUI";
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { InputBlocker } from "#engine/InputBlocker";
import { BodyText } from "#look/texts";

export default (
	<ReconnectUI name="reconnect_ui">
		<Frame
			name="mask"
			frame="dim"
			with={[<Align left={0} right={0} top={0} bottom={0} />, <InputBlocker />]}
		/>
		<Frame name="bg" frame="toast" size={[420, 56]}>
			<BodyText name="text" text="游戏重连中" />
		</Frame>
	</ReconnectUI>
);
