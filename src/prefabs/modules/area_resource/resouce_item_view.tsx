/*
 * Lays out the popup of a single resource point, with its picture on the left, and its facts,
 * limits and action buttons on the right and below. The doubling seal, the button for adding time
 * and the five action buttons start hidden, so whatever opens the window has to switch on those
 * that apply.
 */
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Seal } from "#core/look/Seal";
import { Button } from "#engine/Button";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { CinnabarButton, GiltButton, RoundButton } from "#look/buttons";
import { Column, Fact } from "#look/facts";
import { Landscape } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { SceneText } from "#look/texts";
import { PopupWindow, Well } from "#look/windows";
import { ResourceItemView } from "#modules/area_resource/ResourceItemView";

/**
 * Shared by the facts, the well and the limits, which also share the centre x 172; they therefore
 * span -18 to 362, level with the scene's outer edge at -362.
 */
const WIDTH = 380;

/**
 * Two countdowns are both named "left", so each must be reached through its own fact, "time" or
 * "protect". Anchored on the right at WIDTH / 2 = 190, they end at the fact's right edge and grow
 * to the left. The well and "limits" repeat the same size and place on purpose: the well is only
 * the background, and as a child of the layout it would be stacked with the texts. Keep both in
 * step when moving one.
 */
export default (
	<ResourceItemView name="resouce_item_view">
		<PopupWindow size={[800, 490]}>
			<Landscape
				name="scene"
				path="images/MapBg/land221"
				size={[320, 274]}
				x={-202}
				y={22}
			>
				<Sprite name="field" anchor={[0.5, 0]} scale={0.62} y={-66} />
				<SceneText text="#1869#" fontSize={18} anchor={LEFT} x={-146} y={114} />
			</Landscape>
			<Column name="facts" gap={10} x={172} y={159}>
				<Fact name="yield" title="#50920#" width={WIDTH}>
					<Seal
						name="doubled"
						text="倍"
						size={[30, 30]}
						x={-120}
						active={false}
					/>
				</Fact>
				<Fact name="time" title="#50921#" width={WIDTH}>
					<Countdown name="left" anchor={RIGHT} x={WIDTH / 2} />
					<RoundButton
						name="add_time"
						frame="round_plus"
						size={[36, 36]}
						x={64}
						active={false}
					/>
				</Fact>
				<Fact name="protect" title="#50922#" width={WIDTH}>
					<Countdown name="left" anchor={RIGHT} x={WIDTH / 2} />
				</Fact>
				<Fact name="owner" title="#50923#" width={WIDTH} />
			</Column>
			<Well size={[WIDTH, 100]} x={172} y={-65} />
			<Layout
				name="limits"
				direction="column"
				valign="middle"
				size={[WIDTH, 100]}
				x={172}
				y={-65}
			>
				<RichText name="count" fontSize={22} color={colors.body} />
				<Button name="office" size={[WIDTH, 44]}>
					<RichText name="text" fontSize={18} />
				</Button>
			</Layout>
			<Layout name="btns" hug="width" gap={80} size={[0, 60]} y={-172}>
				<GiltButton name="btn_1" text="#1862#" active={false} />
				<CinnabarButton name="btn_2" text="#1863#" active={false} />
				<GiltButton name="btn_3" text="#1864#" active={false} />
				<GiltButton name="btn_4" text="#1865#" active={false} />
				<GiltButton name="btn_5" text="#1866#" active={false} />
			</Layout>
		</PopupWindow>
	</ResourceItemView>
);
