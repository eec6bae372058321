/*
 * Lays out the tavern screen: a row of guests before a painted backdrop, with talk count,
 * experience bar and action buttons along the bottom. Over it lies the talk panel, inactive at
 * first, which shows one guest enlarged. Both the small card and the large one are a TavernNpcItem
 * with children named portrait, kind, name and gifts, so renaming one of these in one place calls
 * for the same change in the other.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { GoodsLine } from "#core/common/GoodsLine";
import { MONEY } from "#core/enum/goodsKinds";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Backdrop } from "#core/view/Backdrop";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { Bar } from "#look/bars";
import { type ButtonProps, GiltButton, PatinaButton } from "#look/buttons";
import { Painting } from "#look/painting";
import { fill, LEFT } from "#look/places";
import {
	BodyText,
	ListText,
	NoteText,
	PopupTitle,
	SceneText,
	ValueText,
} from "#look/texts";
import { Medal } from "#look/things";
import { Panel, ScreenWindow } from "#look/windows";
import { TavernNpcItem } from "#modules/tavern/TavernNpcItem";
import { TavernTalkPanel } from "#modules/tavern/TavernTalkPanel";
import { TavernUI } from "#modules/tavern/TavernUI";

/**
 * Height of the whole bottom row: buttons, experience bar and the labels on the left.
 */
const BUTTONS = -278;

/**
 * The guest's badge, used by the small card and the talk panel. Its position comes from the
 * caller.
 */
const Kind = (props: NodeProps) => (
	<Frame name="kind" frame="plate" size={[56, 28]} {...props}>
		<NoteText name="text" room={50} />
	</Frame>
);

/**
 * Seven cards of 176 with six gaps of 8 and 2 of padding at both ends take exactly the 1284 of the
 * guest list; further guests are reached by scrolling sideways.
 */
const guest = (
	<TavernNpcItem size={[176, 344]} with={[<Frame frame="panel" />]}>
		<GeneralPortrait name="portrait" size={[168, 224]} y={56} />
		<Kind y={-54} />
		<ValueText name="name" fontSize={24} room={164} y={-88} />
		<RichText
			name="gifts"
			fontSize={18}
			maxWidth={170}
			align="center"
			y={-134}
		/>
	</TavernNpcItem>
);

/**
 * A button with its price above it. The "free" label and the cost share one spot, so only one of
 * them can be read at a time. They sit 56 above the button, at -278 + 56 = -222, level with the
 * talk count.
 */
const Priced = (props: ButtonProps) => (
	<PatinaButton y={BUTTONS} {...props}>
		<ListText name="free" text="免费" color={colors.gain} y={56} />
		<GoodsLine name="costNode" explains={false} y={56} />
	</PatinaButton>
);

/**
 * "expTitle" and "supremacy_tips" start at the same point, so they are alternatives for one spot.
 * The talk panel comes after the window and fills the screen with its own Backdrop. Its "words"
 * are anchored at their top left corner and grow downwards: they start at -84, which is 20 inside
 * the paper's left edge at -104, and their 436 width leaves the same 20 on the right. The paper
 * itself keeps its 142 height, so long speech can outgrow it.
 */
export default (
	<TavernUI name="TavernUI">
		<ScreenWindow title="酒馆" goods={MONEY}>
			<Painting path="images/modules/estate/tavern" size={[1310, 500]} y={80} />
			<Frame frame="card" size={[240, 64]} y={280} />
			<PopupTitle name="nameLb" y={280} />
			<Frame name="activityHint" frame="card" size={[300, 64]} x={-486} y={280}>
				<ValueText text="#1538#" y={14} />
				<NoteText name="labelTime" color={colors.gain} room={280} y={-14} />
			</Frame>
			<Medal
				name="btnStatus"
				hue="green"
				picture="images/MenuIcon/generals"
				text="#3359#"
				size={[70, 70]}
				x={488}
				y={278}
			/>
			<Medal
				name="btnGod"
				hue="purple"
				picture="images/MenuIcon/sworn"
				text="#30001#"
				size={[70, 70]}
				x={588}
				y={278}
			>
				<EffectNode name="eff" path="effect/ui/tavern/QT008_2" loop />
			</Medal>
			<RecyclingList
				name="npcPanel"
				size={[1284, 352]}
				y={22}
				horizontal
				vertical={false}
				gap={8}
				padding={2}
				row={guest}
			/>
			<Frame name="empty" frame="card" size={[480, 64]} y={-90}>
				<SceneText text="客人都已散去，可寻访他城或邀客共饮" fontSize={22} />
			</Frame>
			<Panel size={[1310, 150]} y={-255} />
			<ValueText name="talkTimesLb" x={-625} y={-222} anchor={LEFT} />
			<Bar
				name="expProgressBar"
				metal="purple"
				text=""
				size={[280, 24]}
				x={-405}
				y={BUTTONS}
			/>
			<BodyText
				name="expTitle"
				text="仙缘值"
				x={-625}
				y={BUTTONS}
				anchor={LEFT}
			/>
			<NoteText
				name="supremacy_tips"
				text="#50225#"
				fontSize={20}
				x={-625}
				y={BUTTONS}
				anchor={LEFT}
			/>
			<GiltButton name="btnInviteGod" text="#1503#" x={-145} y={BUTTONS} />
			<PatinaButton name="btnOneKeyDrink" x={93} y={BUTTONS} />
			<Priced name="btnDrink" text="#1481#" x={311} />
			<Priced name="btnCity" text="#1480#" x={529} />
		</ScreenWindow>
		<TavernTalkPanel name="talk" active={false} with={[<Backdrop />, fill]}>
			<TavernNpcItem
				name="guest"
				size={[820, 390]}
				with={[<Frame frame="popup" />]}
			>
				<GeneralPortrait name="portrait" size={[234, 312]} x={-256} />
				<Kind x={-76} y={124} />
				<PopupTitle name="name" x={-36} y={124} anchor={LEFT} />
				<Frame frame="paper" size={[476, 142]} x={134} y={20} />
				<BodyText
					name="words"
					fontSize={24}
					overflow="grow"
					size={[436, 0]}
					x={-84}
					y={76}
					anchor={[0, 1]}
					color={colors.onPaper}
				/>
				<Group
					with={[<Frame frame="well" />]}
					size={[470, 84]}
					x={131}
					y={-108}
				/>
				<RichText name="gifts" fontSize={24} align="center" x={131} y={-108} />
				<NoteText text="点击继续" x={131} y={-170} />
			</TavernNpcItem>
		</TavernTalkPanel>
	</TavernUI>
);
