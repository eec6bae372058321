/*
 * Builds the frame of the main menu that lies over the game. The top bar is placed directly, while
 * the other three bars are handed to the view as prefabs. What remains here is the red envelope
 * button, the place for gift offers and the eye button in the upper right corner.
 */
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { MenuView } from "#modules/menu/MenuView";
import { PushGiftPlace } from "#modules/menu/PushGiftPlace";
import leftBottomBar from "./leftBottomBar";
import { TopBar } from "./leftTopBar";
import { hudGround, MenuMedal } from "./parts";
import rightTopBar from "./right_top_bar_ui";
import rightBottomBar from "./rightBottomBar";

/**
 * The picture the eye button starts with.
 */
const EYE = "images/MenuIcon/hide";
const CLOSED_EYE = "images/MenuIcon/eyelashes";

/**
 * `_eyeIcons` is read by position, so its order matters: the closed eye comes first, and the
 * picture shown at the start is the second.
 */
export default (
	<MenuView
		name="MenuUI"
		_leftBottomBar={leftBottomBar}
		_rightBottomBar={rightBottomBar}
		_rightTopBar={rightTopBar}
		_eyeIcons={[CLOSED_EYE, EYE]}
	>
		{hudGround}
		<TopBar />
		<Group name="midBottomBar" with={[<Align middleX={0} bottom={150} />]}>
			<MenuMedal
				name="btnRedBag"
				hue="cinnabar"
				sign="pouch"
				text="抢红包"
				face={80}
				size={[100, 112]}
				active={false}
			/>
		</Group>
		<Group
			name="pushGiftPosNode"
			with={[<PushGiftPlace />, <Align left={2} top={262} />]}
		/>
		<Button name="eyeBtn" size={[64, 64]} with={[<Align right={2} top={0} />]}>
			<Frame frame="round" />
			<Sprite name="icon" path={EYE} size={[28, 28]} />
		</Button>
	</MenuView>
);
