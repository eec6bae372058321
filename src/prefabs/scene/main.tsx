import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { LoginScene } from "#look/scenery";

/** A layer of the same size as the screen; what stands at 0, 0 is in its middle. */
const Layer = ({ name }: { name: string }) => (
	<Group name={name} with={[<Align left={0} right={0} top={0} bottom={0} />]} />
);

/** The scene that the client starts with: background, layers of windows, overlays. */
export default (
	<Group name="Canvas" with={[<Align left={0} right={0} top={0} bottom={0} />]}>
		<LoginScene />
		<Group
			name="UIRoot"
			with={[<Align left={0} right={0} top={0} bottom={0} />]}
		>
			<Layer name="ui" />
			<Layer name="pop" />
			<Group
				name="chat"
				with={[<Align left={0} right={0} top={0} bottom={0} />]}
			>
				<Button
					name="chatBtn"
					active={false}
					size={[64, 64]}
					with={[<Align left={8} middleY={0} />]}
				>
					<Frame frame="medal_clay" size={[58, 58]} />
					<Sprite path="images/MenuIcon/conversation" size={[36, 36]} />
				</Button>
			</Group>
			<Layer name="guide" />
			<Layer name="fcm" />
			<Layer name="tips" />
			<Layer name="loading" />
			<Group
				name="loading_ring"
				active={false}
				with={[
					<Align left={0} right={0} top={0} bottom={0} />,
					<InputBlocker />,
				]}
			>
				<Group name="effect" y={20} />
				<Label text="加载中..." y={-40} fontSize={20} outline={3} />
			</Group>
			<Group
				name="clickNode"
				with={[<Align left={0} right={0} top={0} bottom={0} />]}
			>
				<Group name="clickPos" />
			</Group>
		</Group>
	</Group>
);
