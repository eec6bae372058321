/*
 * Composes the battle screen: scenery at the back, then the BattleManager with both armies and
 * everything that plays above them, then the titles of the two sides and the army tips. One
 * description serves both sides, mirrored by a sign that depends on the side number. Troops gets
 * the army prefab as a prop and nine empty, named places as children, so the positions are settled
 * here and the armies come later. The round plate, the skill banner and the function buttons start
 * inactive and have to be switched on by code.
 */
import { NameLabel } from "#core/common/NameLabel";
import { BattleSideEnum } from "#core/enum/BattleEnum";
import { ClearOfNotch } from "#core/look/ClearOfNotch";
import { Frame } from "#core/look/Frame";
import { Stars } from "#core/look/Stars";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Label } from "#engine/Label";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { Bar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { tick } from "#look/fields";
import { fill, LEFT } from "#look/places";
import { PartTitle, PopupTitle, SceneText } from "#look/texts";
import { TipsBox, tipsWidth } from "#look/tips";
import { BattleManager } from "#modules/battle/BattleManager";
import { BattleView } from "#modules/battle/BattleView";
import { BookButton } from "#modules/battle/BookButton";
import { SideTitle } from "#modules/battle/SideTitle";
import { SkillBanner } from "#modules/battle/SkillBanner";
import { Troops } from "#modules/battle/Troops";
import { fileOf, rowOf } from "#rules/battleRules";
import army from "./army";
import armyTips from "./army_tips_ui";
import { battlefield } from "./battlefield";

/**
 * Slots count from 1, and the same number goes into the node name and into rowOf and fileOf. A
 * slot with row 1 and file 2 on the left lands at x = -(165 + 172 + 32) = -369 and y = 10 - 252 =
 * -242, with z -2; on the right only the sign of x differs. The 16 per file slants the formation,
 * as lower files stand further out.
 */
const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9];

interface SideProps {
	name: string;
	/**
	 * A value of BattleSideEnum that does more than choose the left or right branch: it is also
	 * the z of the troops and the ending of the ring picture's path, so a changed enum value needs
	 * matching art.
	 */
	side: number;
}

/** The far files lie on top, so that no flag hides the gauges behind it. */
const Side = ({ name, side }: SideProps) => (
	<Troops name={name} side={side} army={army} z={side}>
		{SLOTS.map((slot) => (
			<Group
				name={`pos_${slot}`}
				x={
					(side === BattleSideEnum.LEFT ? -1 : 1) *
					(165 + 172 * rowOf(slot) + 16 * fileOf(slot))
				}
				y={10 - 126 * fileOf(slot)}
				z={-fileOf(slot)}
			/>
		))}
	</Troops>
);

/** Its position is the upper corner of the screen on its side. */
function Title({ name, side }: SideProps) {
	const isLeft = side === BattleSideEnum.LEFT;
	// Offsets are written as distances from the side's own corner towards the middle of the screen
	// and multiplied by this sign. The bar's 302 becomes 302 on the left and -302 on the right.
	const inwards = isLeft ? 1 : -1;
	// Horizontal anchor of the edge nearest the screen's side. The name hangs on it at distance
	// 100 and grows inwards, while the total uses 1 - outer at distance 518 and grows outwards, so
	// both stay within the span of the bar on either side.
	const outer = isLeft ? 0 : 1;
	const corner = isLeft ? (
		<Align left={0} top={0} />
	) : (
		<Align right={0} top={0} />
	);
	// The bar is flipped by its scale as well as moved, so both bars run in mirrored directions.
	// Portrait and ring share one centre, and the ring comes second to lie over the portrait's
	// rim.
	return (
		<SideTitle name={name} with={[corner, <ClearOfNotch />]}>
			<Bar
				name="bar"
				metal={isLeft ? "blue" : "cinnabar"}
				progress={1}
				size={[436, 22]}
				x={inwards * 302}
				y={-56}
				scale={[inwards, 1]}
			/>
			<Sprite name="portrait" round size={[72, 72]} x={inwards * 50} y={-48} />
			<Sprite
				path={`ui/battle/ring_${side}`}
				size={[88, 88]}
				x={inwards * 50}
				y={-48}
			/>
			<NameLabel
				name="name"
				fontSize={24}
				outline={2.5}
				room={256}
				anchor={[outer, 0.5]}
				x={inwards * 100}
				y={-25}
			/>
			<SceneText
				name="total"
				fontSize={19}
				outline={2.5}
				anchor={[1 - outer, 0.5]}
				x={inwards * 518}
				y={-26}
			/>
			<Group name="marks" y={-104}>
				<BookButton name="book" x={inwards * 420}>
					<Button name="button" size={[64, 64]}>
						<Frame frame="medal_purple" size={[54, 54]} />
						<Sprite name="picture" size={[38, 38]} />
					</Button>
					<TipsBox name="description" anchor={[0.5, 1]} y={-40} active={false}>
						<PartTitle name="book_name" />
						<Stars name="stars" />
						<RichText name="skill" fontSize={20} maxWidth={tipsWidth} />
					</TipsBox>
				</BookButton>
				<Button name="huyou" size={[64, 64]} x={inwards * 490}>
					<Frame frame="medal_blue" size={[54, 54]} />
					<Sprite path="images/MenuIcon/shield" size={[32, 32]} />
				</Button>
			</Group>
		</SideTitle>
	);
}

/**
 * The stroke is anchored at its left end, so the banner's origin is that end and bust and texts
 * are measured to the right from it. The bust is anchored at its foot, which keeps it standing on
 * the same line whatever its height.
 */
const banner = (
	<SkillBanner name="banner" y={176} z={11} active={false}>
		<Sprite path="ui/battle/skill_stroke" size={[860, 110]} anchor={LEFT} />
		<Sprite name="bust" size={[214, 196]} anchor={[0.5, 0]} x={128} y={-46} />
		<SceneText name="general" fontSize={24} outline={2} x={262} y={27} />
		<Label
			name="skill"
			font="title"
			fontSize={54}
			spacing={6}
			color={["#fff9dc", "#f5a53c"]}
			outline={3}
			outlineColor="#2b0d08"
			x={262}
			y={-14}
		/>
	</SkillBanner>
);

/**
 * The z values form one stack inside BattleManager: troops by side number, effects at 10, the
 * banner at 11, numbers at 12, round plate and buttons at 13. A new layer has to fit between
 * these, or damage numbers may vanish behind it. The button row is exactly as wide as its content,
 * 112 + 116 + 116 and two gaps of 12 make 368, so another button needs a larger size.
 */
export default (
	<BattleView name="battle_ui">
		{battlefield}
		<BattleManager name="battle" with={[fill]}>
			<Side name="left_troops" side={BattleSideEnum.LEFT} />
			<Side name="right_troops" side={BattleSideEnum.RIGHT} />
			<Group name="effects" z={10} />
			{banner}
			<Group name="numbers" z={12} />
			<Sprite
				name="round"
				path="ui/battle/round_plate"
				size={[192, 70]}
				z={13}
				active={false}
				with={[<Align top={8} />]}
			>
				<PopupTitle text="第" fontSize={28} x={-50} y={2} />
				<PopupTitle
					name="round_label"
					font="text"
					fontSize={30}
					spacing={0}
					x={-15}
					y={2}
				/>
				<PopupTitle text="回合" fontSize={28} spacing={0} x={36} y={2} />
			</Sprite>
			<Layout
				name="func_btn"
				size={[368, 64]}
				gap={12}
				z={13}
				active={false}
				with={[<Align right={12} bottom={6} />, <ClearOfNotch />]}
			>
				<Toggle name="effect_btn" size={[112, 64]}>
					{tick({ x: -32 })}
					<SceneText text="特效" fontSize={22} x={16} />
				</Toggle>
				<PatinaButton name="speed_btn" size={[116, 54]} />
				<GiltButton name="result_btn" text="战果" size={[116, 54]} />
			</Layout>
		</BattleManager>
		<Group name="title" with={[fill]}>
			<Title name="left" side={BattleSideEnum.LEFT} />
			<Title name="right" side={BattleSideEnum.RIGHT} />
		</Group>
		{armyTips}
	</BattleView>
);
