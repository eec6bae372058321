import { CGVideoPlayerView } from "#core/common/CGVideoPlayerView";
import { ErrorReporter } from "#core/common/ErrorReporter";
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { RoundButton } from "#look/buttons";
import { Opening } from "#look/openingStory";
import { LoginScene } from "#look/scenery";
import { colors, NoteText } from "#look/texts";
import { Main } from "#modules/start/Main";

/** A layer of the same size as the screen; what stands at 0, 0 is in its middle. */
const Layer = ({ name }: { name: string }) => (
	<Group name={name} with={[<Align left={0} right={0} top={0} bottom={0} />]} />
);

/** The scene that the client starts with: background, layers of windows, overlays. */
export default (
	<Main name="Canvas" with={[<Align left={0} right={0} top={0} bottom={0} />]}>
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
			<ErrorReporter
				name="error"
				active={false}
				size={[700, 44]}
				with={[<Frame frame="card" />, <Align bottom={10} middleX={0} />]}
			>
				<NoteText
					name="error_txt"
					color={colors.shortage}
					overflow="shrink"
					size={[620, 40]}
					x={-24}
				/>
				<RoundButton
					name="close_btn"
					frame="round_close"
					size={[34, 34]}
					x={326}
				/>
			</ErrorReporter>
		</Group>
		<CGVideoPlayerView
			name="cg_ui"
			active={false}
			with={[<Align left={0} right={0} top={0} bottom={0} />]}
		>
			<Opening />
		</CGVideoPlayerView>
	</Main>
);
