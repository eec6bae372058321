import { RowFrame } from "#core/look/RowFrame";
import { DataScrollList } from "#engine/DataScrollList";
import { GiltButton } from "#look/buttons";
import { GoodsCells, NamedGoods } from "#look/goods";
import { NoteText, PartTitle } from "#look/texts";
import { Popup } from "#look/windows";
import { DayCard } from "#modules/seven_day_reward/DayCard";

/** From one cell with its name to the next. */
const STEP = 106;

/** A window with a card for each of seven days, which has room for so many goods. */
export function DaysWindow({ title, most }: { title: string; most: number }) {
	const height = 124 + most * STEP;
	const foot = 38 - height / 2;
	const card = (
		<DayCard size={[136, height]} with={[<RowFrame />]}>
			<PartTitle name="day" y={height / 2 - 28} />
			<GoodsCells
				name="rewards"
				cell={<NamedGoods side={76} room={124} />}
				size={[76, most * STEP]}
				y={8}
				direction="column"
				gap={STEP - 76}
			/>
			<GiltButton name="btnTake" text="领取" size={[108, 48]} y={foot} />
			<NoteText name="taken" text="已领取" fontSize={20} y={foot} />
			<NoteText name="later" text="未到" fontSize={20} y={foot} />
		</DayCard>
	);
	return (
		<Popup title={title} width={1080}>
			<DataScrollList
				name="list"
				row={card}
				horizontal
				vertical={false}
				size={[1004, height + 4]}
				gap={8}
			/>
		</Popup>
	);
}
