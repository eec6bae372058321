import { CGVideoPlayerView } from "#core/common/CGVideoPlayerView";
import { ErrorReporter } from "#core/common/ErrorReporter";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { RoundButton } from "#look/buttons";
import { Opening } from "#look/openingStory";
import { fill } from "#look/places";
import { LoginScene } from "#look/scenery";
import { NoteText } from "#look/texts";
import { Main } from "#modules/start/Main";

/** A layer of the same size as the screen; what stands at 0, 0 is in its middle. */
const Layer = ({ name }: { name: string }) => (
	<Group name={name} with={[fill]} />
);

/** The scene that the client starts with: background, layers of windows, overlays. */
export default (
	<Main name="Canvas" with={[fill]}>
		<LoginScene />
		<Group name="UIRoot" with={[fill]}>
			<Layer name="ui" />
			<Layer name="pop" />
			<Group name="chat" with={[fill]}>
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
			<Group name="loading_ring" active={false} with={[fill, <InputBlocker />]}>
				<Group name="effect" y={20} />
				<Label text="加载中..." y={-40} fontSize={20} outline={3} />
			</Group>
			<Group name="clickNode" with={[fill]}>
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
		<CGVideoPlayerView name="cg_ui" active={false} with={[fill]}>
			<Opening />
		</CGVideoPlayerView>
	</Main>
);
