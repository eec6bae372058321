/*
 * Lays out the sacrifice event in three bands: the altar with the player's own value and the side
 * buttons, the country's total with its bar and chests, and a strip of offerings to donate. The
 * strip scrolls sideways only, with an arrow at either end. Values, flag and countdown are named
 * nodes without content, for the panel to fill.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { GoodsItem } from "#core/common/GoodsItem";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { RowFrame } from "#core/look/RowFrame";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { Bar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Painting } from "#look/painting";
import { LEFT } from "#look/places";
import {
	ListText,
	NoteText,
	SceneText,
	ValueText,
	WindowTitle,
} from "#look/texts";
import { Panel } from "#look/windows";
import {
	SacrificePanel,
	SacrificeRewardItem,
} from "#modules/sacrifice/SacrificePanel";
import { PANEL } from "../activity/parts";
import { ChestMark } from "../common/chest";

/**
 * Seven of these with six gaps of 8 make 980 + 48 = 1028, exactly the strip's width, so an eighth
 * is reached by scrolling.
 */
const offering = (
	<SacrificeRewardItem size={[140, 196]} with={[<RowFrame />]}>
		<GoodsItem name="goods" size={[84, 84]} y={44} />
		<ListText name="point" color={colors.gain} y={-18} />
		<PatinaButton name="btn" text="捐献" size={[116, 44]} y={-64} />
	</SacrificeRewardItem>
);

/**
 * The chests `boxItem0` to `boxItem2` are given a height but no x, so they start on top of one
 * another and the panel has to spread them out. The bar spans x -290 to 460, which keeps it clear
 * of the total at the left.
 */
export default (
	<SacrificePanel name="SacrificePanel" size={PANEL}>
		<Painting path="ui/daily/altar" size={[1060, 300]} y={180} />
		<Flash
			name="offering"
			path="effect/ui/sacrifice/QT264"
			scale={1.4}
			y={190}
		/>
		<WindowTitle
			text="祭天大典"
			fontSize={46}
			outline={3}
			x={-500}
			y={280}
			anchor={LEFT}
		/>
		<Countdown name="time" outline={3} x={-500} y={228} anchor={LEFT} />
		<SceneText name="value" fontSize={26} x={-500} y={72} anchor={LEFT} />
		<PatinaButton name="btnDesc" text="规则" size={[140, 46]} x={436} y={286} />
		<PatinaButton name="btnRank" text="排行" size={[140, 46]} x={436} y={226} />
		<GiltButton
			name="btnExchange"
			text="兑换"
			size={[140, 56]}
			x={436}
			y={80}
		/>
		<Panel name="country" size={[1060, 140]} y={-48}>
			<CountryFlag name="flag" x={-486} scale={1.4} />
			<NoteText text="国家祭天总值" x={-446} y={20} anchor={LEFT} />
			<ValueText name="total" fontSize={30} x={-446} y={-16} anchor={LEFT} />
			<Bar name="bar" size={[750, 14]} x={85} y={-24} />
			<Group name="boxes">
				{[0, 1, 2].map((i) => (
					<ChestMark name={`boxItem${i}`} y={24} />
				))}
			</Group>
		</Panel>
		<DataScrollList
			name="strip"
			size={[1028, 200]}
			horizontal
			vertical={false}
			gap={8}
			row={offering}
			y={-228}
		/>
		<Frame
			name="arrowLeft"
			frame="round_back"
			size={[34, 34]}
			x={-512}
			y={-228}
		/>
		<Frame
			name="arrowRight"
			frame="round_next"
			size={[34, 34]}
			x={512}
			y={-228}
		/>
	</SacrificePanel>
);
