/*
 * Builds the title screen, where the player sees the account and server, and starts the game. The
 * scene and the dark strip along the bottom are direct children of the view, so they lie beneath
 * everything in `Content`. Controls inside `Content` are mostly placed by `Align` at its edges.
 * Text whose content isn't given here carries a name under which it can be filled.
 */
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { GiltButton } from "#look/buttons";
import { LEFT } from "#look/places";
import { LoginScene } from "#look/scenery";
import {
	ListText,
	NoteText,
	PartTitle,
	SceneText,
	type TextProps,
	ValueText,
} from "#look/texts";
import { Medal } from "#look/things";
import { MainView } from "#modules/main/MainView";
import { Content } from "../login/parts";

/**
 * The props are spread after the font size, so a caller can override 17 for a single tip.
 */
const Tip = (props: TextProps) => <SceneText fontSize={17} {...props} />;

/** Who plays, and where. */
const Choice = () => (
	<Group
		size={[436, 206]}
		with={[
			<Frame frame="popup" />,
			<InputBlocker />,
			<Align right={40} middleY={-30} />,
		]}
	>
		<NoteText text="账号" fontSize={20} anchor={LEFT} x={-184} y={66} />
		<ValueText name="account_name" anchor={LEFT} x={-132} y={66} />
		<Button
			name="server"
			size={[380, 104]}
			y={-20}
			with={[<Frame frame="row_selected" />]}
		>
			<Sprite name="state" size={[24, 24]} x={-160} y={14} />
			<PartTitle name="server_name" room={250} anchor={LEFT} x={-138} y={14} />
			<ListText name="state_text" y={14} with={[<Align right={18} />]} />
			<NoteText text="#15093#" anchor={LEFT} x={-138} y={-24} />
		</Button>
	</Group>
);

/**
 * The strip is tied to both the left and right edges, so its width of 8 is only nominal. The
 * column of tips is exactly full: three rows of 24 and two gaps of 2 make 76, so another row needs
 * a greater height. Each row hugs its width, which makes the 10 nominal too and keeps a row
 * centred whatever its texts measure. The start button is wrapped in a group of its own size, and
 * that group carries the `Align`.
 */
export default (
	<MainView name="main_ui">
		<LoginScene />
		<Frame
			frame="scrim_bottom"
			size={[8, 130]}
			with={[<Align left={0} right={0} bottom={0} />]}
		/>
		<Content>
			<Layout
				name="layout"
				size={[300, 100]}
				gap={26}
				align="right"
				with={[<Align right={44} top={16} />]}
			>
				<Medal
					name="change_account"
					picture="images/MenuIcon/portrait"
					text="换账号"
					hue="blue"
					size={[64, 64]}
				/>
				<Medal
					name="cg"
					picture="images/MenuIcon/scroll"
					text="开场"
					hue="ochre"
					size={[64, 64]}
				/>
				<Medal
					name="btnNotice"
					picture="images/MenuIcon/notice"
					text="公告"
					hue="cinnabar"
					size={[64, 64]}
				/>
			</Layout>
			<Choice />
			<Group size={[320, 80]} with={[<Align right={98} middleY={-192} />]}>
				<GiltButton name="start" text="进入游戏" size={[320, 80]} />
			</Group>
			<Button
				name="picAge"
				size={[64, 64]}
				with={[<Frame frame="seal" />, <Align left={24} top={20} />]}
			>
				<ValueText name="age" text="适龄" />
			</Button>
			<Layout
				name="tips"
				direction="column"
				size={[1300, 76]}
				gap={2}
				with={[<Align middleX={0} bottom={8} />]}
			>
				<Layout size={[10, 24]} hug="width" gap={24}>
					<Tip name="tips_1" text="#15090#" />
					<Tip name="tips_2" text="#15091#" />
				</Layout>
				<Layout name="layout1" size={[10, 24]} hug="width" gap={24}>
					<Tip name="tips_3" text="#23333#" />
					<Tip name="tips_4" text="#23334#" />
				</Layout>
				<Layout name="layout2" size={[10, 24]} hug="width" gap={24}>
					<Tip name="tips_5" text="#23335#" />
					<Tip name="tips_6" text="#23336#" />
					<Tip name="tips_7" text="#23337#" />
				</Layout>
			</Layout>
			<Tip name="labelVersion" with={[<Align left={104} top={24} />]} />
		</Content>
	</MainView>
);
