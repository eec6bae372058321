/*
 * Lays out the arena screen: the player's own panel on the left, three rivals in front of a
 * painted ground, a bar for attempts and refreshing, and a row of doors to the other arena
 * windows. The chooser for generals, the reward explanation and the achievements belong to the
 * same tree as hidden overlays after the main window, so they are opened by activating them and
 * lie above it.
 */
import { Avatar } from "#core/common/Avatar";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { MONEY } from "#core/enum/goodsKinds";
import { Countdown } from "#core/look/Countdown";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { SunkFact } from "#look/facts";
import { fill, LEFT, RIGHT } from "#look/places";
import { Paragraph } from "#look/rules";
import {
	ListText,
	NoteText,
	PartTitle,
	SceneText,
	ValueText,
	WindowTitle,
} from "#look/texts";
import {
	Popup,
	PopupWindow,
	ScreenWindow,
	SectionTitle,
	Well,
} from "#look/windows";
import {
	ArenaAchievementItem,
	ArenaAchievementView,
} from "#modules/arena/ArenaAchievementView";
import { ArenaEnemyView } from "#modules/arena/ArenaEnemyView";
import { ArenaFighter } from "#modules/arena/ArenaFighter";
import { ArenaShowRewardView } from "#modules/arena/ArenaShowRewardView";
import { ArenaView } from "#modules/arena/ArenaView";
import { Door, Doors, Glow, Ground, Records } from "../contest/parts";
import chooser from "./choose_general_ui";

/**
 * Builds one rival card; place runs from 0 to 2, and (place - 1) * 316 puts the cards at -316, 0
 * and 316, so cards of 270 stand 46 apart with the middle one centred. The rank label ends at -4
 * and its value starts at 4, so the value can grow without running into the label. The card starts
 * hidden, and its picture and its texts are separate groups that can be switched apart.
 */
const rival = (place: number) => (
	<ArenaEnemyView
		name={`rival${place}`}
		size={[270, 420]}
		x={(place - 1) * 316}
		active={false}
		with={[<Frame frame="card" />]}
	>
		<Group name="npc" y={78}>
			<Avatar name="avatar" size={[156, 156]} />
			<Sprite name="country" size={[40, 40]} x={-74} y={62} />
		</Group>
		<Group name="npc_property">
			<NoteText text="排名" fontSize={20} anchor={RIGHT} x={-4} y={182} />
			<PartTitle name="rank_value" fontSize={34} anchor={LEFT} x={4} y={182} />
			<RichText name="name" fontSize={22} y={-22} />
			<SunkFact name="level" title="等级" size={[230, 40]} y={-64} />
			<SunkFact name="power" title="战力" size={[230, 40]} y={-108} />
			<GiltButton name="challenge" text="挑战" size={[180, 56]} y={-166} />
		</Group>
	</ArenaEnemyView>
);

/**
 * The whole portrait is one button with two layers of equal size: the invitation to choose a
 * general, and the picture after it, which covers the invitation when both are shown. The name
 * lies inside the button, at 58 - 134 = -76 in the panel. The settlement label and its countdown
 * are anchored at -113 and 113, so they keep to opposite edges whatever the time's length.
 */
const own = (
	<ArenaFighter
		name="own"
		size={[290, 660]}
		x={-510}
		with={[<Frame frame="panel" />]}
	>
		<SectionTitle title="我的排名" size={[262, 34]} y={300} />
		<WindowTitle name="rank" fontSize={48} y={254} />
		<Button name="portrait" size={[250, 320]} y={58}>
			<Well name="add" size={[250, 320]}>
				<Frame frame="round_plus" size={[64, 64]} y={20} />
				<NoteText text="选择出战武将" fontSize={20} y={-40} />
			</Well>
			<GeneralPortrait name="picture" size={[250, 320]} />
			<SceneText name="name" fontSize={24} y={-134} />
		</Button>
		<SunkFact name="power" title="武力" size={[250, 40]} y={-132} />
		<NoteText text="奖励结算" anchor={LEFT} x={-113} y={-186} />
		<Countdown name="settlement" anchor={RIGHT} x={113} y={-186} />
		<PatinaButton name="btn_save" text="保存" y={-270} />
	</ArenaFighter>
);

/**
 * Name and state are anchored at opposite ends, so a long name grows towards the state.
 */
const achievement = (
	<ArenaAchievementItem size={[330, 72]} with={[<RowFrame />]}>
		<Sprite name="icon" path="images/Item/champion" size={[52, 52]} x={-126} />
		<ValueText name="name" anchor={LEFT} x={-88} />
		<ListText name="state" anchor={RIGHT} x={148} />
	</ArenaAchievementItem>
);

/**
 * The three cards span 2 * 316 + 270 = 902, which is the width of the "op" bar, and both are
 * centred on x 150; change the card step and the bar together. Parts inside the bar are placed
 * from its centre, so "refresh" at 374 ends 17 before its right edge. The buy button and the red
 * point start hidden. The explanation's column has height 0 and hugs its content, so its
 * paragraphs may have any length, while maxWidth 784 makes them wrap at the column's own width.
 */
export default (
	<ArenaView name="arena_ui">
		<ScreenWindow title="竞技场" goods={MONEY}>
			{own}
			<Ground place="arena" size={[1010, 540]} x={150} y={60} />
			<Group name="enemy" x={150} y={96}>
				{[0, 1, 2].map(rival)}
			</Group>
			<Frame name="op" frame="card" size={[902, 60]} x={150} y={-162}>
				<ValueText name="times" anchor={LEFT} x={-430} />
				<PatinaButton
					name="buy"
					text="购买"
					size={[100, 40]}
					x={-150}
					active={false}
				/>
				<Countdown name="count_down" x={60} />
				<PatinaButton name="refresh" text="换一批" size={[120, 40]} x={374} />
			</Frame>
			<Doors name="doors" size={[1010, 110]} x={150} y={-275} gap={26}>
				<Door name="btn_reward" text="奖励" icon="reward" hue="ochre">
					<Glow path="QT_002" y={5} />
				</Door>
				<Door name="btn_rank" text="排行" icon="ranking" hue="purple" />
				<Door name="btn_exchange" text="兑换" icon="exchange" hue="ochre" />
				<Door name="btn_history" text="战报" icon="battle" />
				<Door name="btn_top" text="巅峰" icon="famous" />
				<Door name="btn_general" text="布阵" icon="general" />
				<Door name="btn_strategy" text="策略" icon="strategy" hue="green" />
				<Door name="btn_protect" text="护佑" icon="guard" hue="green" />
				<Door
					name="btn_achievement"
					text="成就"
					icon="achievement"
					hue="purple"
				>
					<RedPoint name="spRedPoint" x={24} y={24} active={false} />
				</Door>
				<Door name="btn_nobility" text="官爵" icon="crown" hue="purple">
					<Glow path="tournament/QT221" scale={0.85} y={4} />
				</Door>
				<Door name="btn_explain" text="说明" icon="scroll" hue="blue" />
			</Doors>
		</ScreenWindow>
		{chooser}
		<ArenaShowRewardView name="explanation" active={false} with={[fill]}>
			<Popup title="奖励说明" width={860}>
				<Layout
					name="texts"
					size={[784, 0]}
					direction="column"
					align="left"
					hug="height"
					gap={10}
				>
					<Paragraph name="rank_tips" maxWidth={784} />
					<SectionTitle title="排名奖励" size={[784, 34]} />
					<Paragraph
						name="ranks"
						fontSize={20}
						lineHeight={28}
						maxWidth={784}
					/>
					<SectionTitle title="规则" size={[784, 34]} />
					<Paragraph name="rule" fontSize={20} lineHeight={28} maxWidth={784} />
				</Layout>
			</Popup>
		</ArenaShowRewardView>
		<ArenaAchievementView name="achievements" active={false} with={[fill]}>
			<PopupWindow title="竞技成就" size={[760, 480]}>
				<SunkFact name="count" title="累计挑战" size={[670, 40]} y={136} />
				<Records
					size={[680, 312]}
					x={5}
					y={-52}
					columns={2}
					row={achievement}
				/>
			</PopupWindow>
		</ArenaAchievementView>
	</ArenaView>
);
