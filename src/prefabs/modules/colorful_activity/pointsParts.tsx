/*
 * Lays out an exchange window and a ranking from shared row templates. OfferWindow hands the offer
 * element to its list as the row, three to a line: 3 × 312 plus two gaps of 8 is 952, inside the
 * 968 of the list, and the step of 148 is the row height of 140 plus the same gap. In ranking, the
 * heading, rows and own row repeat width 772 and column 180, so these have to change together to
 * stay aligned.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { PatinaButton } from "#look/buttons";
import { SunkFact } from "#look/facts";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { OwnRankRow, RankHeading, RankRow } from "#look/ranks";
import { NoteText, ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import { PointsOffer } from "#modules/colorful_activity/PointsOffer";

/**
 * The goods' name is a child of the cell, so its x counts from there: -98 + 56 = -42, the same
 * left edge as the "left" note.
 */
const offer = (
	<PointsOffer size={[312, 140]} with={[<RowFrame />]}>
		<GoodsItem name="goods" size={[84, 84]} x={-98} y={14}>
			<ValueText name="name" room={180} x={56} y={28} anchor={LEFT} />
		</GoodsItem>
		<ValueText name="price" x={-98} y={-48} fontSize={20} room={104} />
		<NoteText name="left" x={-42} y={8} anchor={LEFT} />
		<PatinaButton name="btn" text="兑换" size={[140, 44]} x={70} y={-38} />
	</PointsOffer>
);

/** The content of a window in which points buy goods. */
export const OfferWindow = ({ title }: { title: string }) => (
	<Popup title={title} width={1040}>
		<ShortList
			name="list"
			size={[968, 0]}
			columns={3}
			gap={8}
			step={148}
			mostRows={3}
			row={offer}
		>
			<ScrollBar />
		</ShortList>
		<SunkFact name="points" title="我的积分" size={[240, 44]} />
	</Popup>
);

/** A ranking with the player's own row below it. */
export const ranking = (valueTitle: string, height: number) => [
	<RankHeading
		titles={["名次", "主公", valueTitle]}
		width={772}
		columns={[180]}
	/>,
	<DataScrollList
		name="list"
		size={[796, height]}
		gap={6}
		row={<RankRow width={772} columns={[180]} />}
	>
		<ScrollBar />
	</DataScrollList>,
	<Group size={[772, 72]}>
		<OwnRankRow width={772} columns={[180]} />
	</Group>,
];
