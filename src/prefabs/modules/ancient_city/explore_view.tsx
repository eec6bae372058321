/*
 * Lays out the walk through the layers: the list of layers at the left, the scene in the middle
 * and the gains so far at the right. The tally and its placeholder overlap in the right panel, so
 * one has to give way to the other. The placeholder takes an extra picture as a child, whose y of
 * -230 counts from the placeholder and so lands at 166 - 230 = -64 in the window.
 */
import { MONEY } from "#core/enum/goodsKinds";
import { Frame } from "#core/look/Frame";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { Sprite } from "#engine/Sprite";
import { GiltButton } from "#look/buttons";
import { Column } from "#look/facts";
import { Landscape } from "#look/painting";
import { LEFT } from "#look/places";
import { PartTitle, SceneText } from "#look/texts";
import { Panel, ScreenWindow, SectionTitle } from "#look/windows";
import { ExploreView } from "#modules/ancient_city/ExploreView";
import { Gains, NoGains } from "./parts";

/**
 * Spreading the string gives six single characters, which become 第一层 to 第六层; the last entry, which
 * is also the title of the secret room window, makes seven.
 */
const LAYERS = [...[..."一二三四五六"].map((word) => `第${word}层`), "#4665#"];

/**
 * The column hangs down from its y: seven rows take 7 * 84 + 6 * 8 = 636, from 318 to -318. An
 * eighth would run out of the 660 high panel.
 */
export default (
	<ExploreView name="explore_view">
		<ScreenWindow goods={MONEY}>
			<Panel size={[240, 660]} x={-535} />
			<Column name="layers" gap={8} x={-535} y={318}>
				{LAYERS.map((text) => (
					<RowFrame size={[216, 84]}>
						<Sprite name="guard" size={[64, 64]} x={-66} />
						<PartTitle name="name" text={text} anchor={LEFT} x={-20} />
						<Seal name="passed" text="通" size={[30, 30]} x={-44} y={-22} />
					</RowFrame>
				))}
			</Column>
			<Landscape name="scene" path="" size={[654, 660]} x={-78}>
				<Sprite name="place" anchor={[0.5, 0]} y={-220} />
				<Frame name="words" frame="toast" size={[620, 56]} y={-276}>
					<SceneText name="text" fontSize={24} />
				</Frame>
			</Landscape>
			<Panel size={[396, 660]} x={457} />
			<SectionTitle
				name="heading"
				title="#50912#"
				size={[364, 34]}
				x={457}
				y={298}
			/>
			<NoGains name="empty" x={457} y={166}>
				<Sprite path="images/AncientCity/treasure" y={-230} />
			</NoGains>
			<Gains height={490} x={457} y={28} />
			<GiltButton name="btn_go" text="前进" x={457} y={-276} />
		</ScreenWindow>
	</ExploreView>
);
