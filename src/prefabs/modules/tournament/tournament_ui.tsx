/*
 * Lays out the tournament's main screen with its dialogs. Three panels stand side by side above a
 * strip of doors, and the reward dialog, the explanation and the match overlay follow as inactive
 * siblings of the window. Helpers build the parts that repeat: reward blocks, battle rows, rival
 * cards and effects. Names such as grade, rank and points occur under several parents, so a search
 * by name has to start from the right one.
 */
import { Avatar } from "#core/common/Avatar";
import { CountryFlag } from "#core/common/CountryFlag";
import { NameLabel } from "#core/common/NameLabel";
import { MONEY } from "#core/enum/goodsKinds";
import { Countdown } from "#core/look/Countdown";
import { Frame } from "#core/look/Frame";
import { RowFrame } from "#core/look/RowFrame";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { SunkFact } from "#look/facts";
import { GoodsCells } from "#look/goods";
import { fill, LEFT, RIGHT } from "#look/places";
import { Paragraph } from "#look/rules";
import {
	ListText,
	NoteText,
	PartTitle,
	PopupTitle,
	WindowTitle,
} from "#look/texts";
import { Panel, Popup, ScreenWindow, SectionTitle } from "#look/windows";
import { TournamentBattleItemView } from "#modules/tournament/TournamentBattleItemView";
import { TournamentExplainView } from "#modules/tournament/TournamentExplainView";
import { TournamentMatchSuccessView } from "#modules/tournament/TournamentMatchSuccessView";
import { TournamentView } from "#modules/tournament/TournamentView";
import {
	Door,
	Doors,
	Glow,
	Ground,
	Records,
	ReplayButton,
} from "../contest/parts";
import rewardDialog from "./tournament_reward_ui";

/**
 * Returns four siblings placed relative to y, with names made from the prefix, such as
 * grade_rewards and grade_time. For y 238 the title is at 238, the goods at 114 and the countdown
 * at 48. The space 50 below the title is left free for the SunkFact that the caller adds, at 188
 * here.
 */
const rewardsOf = (name: string, title: string, y: number) => [
	<SectionTitle title={title} size={[300, 34]} y={y} />,
	<GoodsCells name={`${name}_rewards`} hug="both" y={y - 124} />,
	<NoteText text="结算" anchor={LEFT} x={-138} y={y - 190} />,
	<Countdown name={`${name}_time`} anchor={RIGHT} x={138} y={y - 190} />,
];

/**
 * The name starts at -96 with room for 146, so it ends at 50, just before the replay button, which
 * begins at 58. The points have 50 of width before the age starts at -46; longer numbers would run
 * into it.
 */
const logRow = (
	<TournamentBattleItemView size={[292, 72]} with={[<RowFrame />]}>
		<PartTitle name="result" x={-120} />
		<NameLabel
			name="name"
			fontSize={20}
			room={146}
			anchor={LEFT}
			x={-96}
			y={14}
		/>
		<ListText name="points" anchor={LEFT} x={-96} y={-15} />
		<NoteText name="age" fontSize={17} anchor={LEFT} x={-46} y={-15} />
		<ReplayButton x={98} size={[80, 40]} />
	</TournamentBattleItemView>
);

/**
 * Takes title out of the props for its heading and passes the rest to the panel, so the caller
 * sets the name and the place.
 */
const Rival = ({ title, ...props }: NodeProps & { title: string }) => (
	<Panel size={[320, 450]} {...props}>
		<PopupTitle text={title} y={188} />
		<Avatar name="avatar" size={[170, 170]} y={70} />
		<CountryFlag name="flag" size={[40, 40]} x={-82} y={138} />
		<NameLabel name="name" room={290} y={-44} />
		<SunkFact name="level" title="等级" size={[270, 40]} y={-94} />
		<SunkFact name="power" title="战力" size={[270, 40]} y={-138} />
		<SunkFact name="points" title="积分" size={[270, 40]} y={-182} />
	</Panel>
);

/**
 * An effect that neither shows nor plays by itself: it has to be made active and started, since
 * both flags are off. The file is looked up under the tournament effect folder.
 */
const step = (name: string, file: string, sample: number) => (
	<EffectNode
		name={name}
		path={`effect/ui/tournament/${file}`}
		sample={sample}
		playOnLoad={false}
		active={false}
	/>
);

/**
 * The panels span x -655 to -325, -315 to 325 and 335 to 655, with gaps of 10, and the doors take
 * the same 1310 below them. In the middle card the three facts are 142, 178 and 216 wide with gaps
 * of 6, which fills -274 to 274; widening one means moving the others. The start button begins not
 * ready, and the hours under it are fixed text that follows no setting. The match overlay carries
 * an InputBlocker, so that taps do not reach the screen behind it.
 */
export default (
	<TournamentView name="tournament_ui">
		<ScreenWindow title="群雄争霸" goods={MONEY}>
			<Panel name="left" size={[330, 540]} x={-490} y={60}>
				{rewardsOf("grade", "段位奖励", 238)}
				<SunkFact name="grade" title="当前段位" size={[296, 40]} y={188} />
				{rewardsOf("rank", "排名奖励", -22)}
				<SunkFact name="rank" title="当前排名" size={[296, 40]} y={-72} />
			</Panel>
			<Ground name="middle" place="tournament" size={[640, 540]} x={5} y={60}>
				<Glow path="tournament/QT182_5" y={130} scale={1.8} />
				<Sprite name="grade_bg" size={[200, 204]} y={130} />
				<Sprite name="grade" size={[136, 136]} y={132} />
				<Frame frame="card" size={[560, 250]} y={-122} />
				<WindowTitle name="grade_name" fontSize={44} y={-34} />
				<SunkFact
					name="points"
					title="积分"
					size={[142, 40]}
					x={-203}
					y={-96}
				/>
				<SunkFact
					name="next"
					title="下一段位"
					size={[178, 40]}
					x={-37}
					y={-96}
				/>
				<SunkFact name="credit" title="战功" size={[216, 40]} x={166} y={-96} />
				<GiltButton name="start" text="开始匹配" y={-166} isReady={false} />
				<NoteText text="10:00-24:00" y={-222} />
			</Ground>
			<Panel name="report" size={[320, 540]} x={495} y={60}>
				<SectionTitle title="战报" size={[200, 34]} x={-46} y={238} />
				<PatinaButton
					name="explain"
					text="说明"
					size={[84, 40]}
					x={104}
					y={238}
				/>
				<Records size={[316, 466]} y={-26} row={logRow} empty="还没有战报" />
			</Panel>
			<Doors name="doors" size={[1310, 110]} y={-275} gap={70}>
				<Door name="reward" text="奖励" icon="reward" hue="ochre">
					<Glow path="tournament/QT_001_3" />
				</Door>
				<Door name="exchange" text="兑换" icon="exchange" hue="ochre" />
				<Door name="general" text="布阵" icon="general" />
				<Door name="first" text="存为进攻" icon="attack" />
				<Door name="last" text="存为防守" icon="wall" />
				<Door name="bless" text="护佑" icon="guard" hue="green" />
				<Door name="rank" text="排行" icon="ranking" hue="purple" />
				<Door name="nobility" text="官爵" icon="crown" hue="purple">
					<Glow path="tournament/QT_001_3" />
				</Door>
			</Doors>
		</ScreenWindow>
		{rewardDialog}
		<TournamentExplainView name="explanation" active={false} with={[fill]}>
			<Popup title="奖励说明" width={900}>
				<Paragraph name="grade" maxWidth={824} />
				<Paragraph name="rank" maxWidth={824} />
			</Popup>
		</TournamentExplainView>
		<TournamentMatchSuccessView
			name="match"
			active={false}
			with={[fill, <Frame frame="dim" />, <InputBlocker />]}
		>
			<Group name="players">
				<Rival name="attacker" title="进攻" x={-330} />
				<Rival name="defender" title="防守" x={330} />
			</Group>
			{step("search", "QT_001_2", 40)}
			{step("found", "QT_001_1", 20)}
			{step("attacking", "QT182_4", 6)}
			{step("defending", "QT182_3", 6)}
		</TournamentMatchSuccessView>
	</TournamentView>
);
