import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsRow } from "#core/common/GoodsRow";
import { Frame } from "#core/look/Frame";
import { Seal } from "#core/look/Seal";
import { DataScrollList } from "#engine/DataScrollList";
import { Layout } from "#engine/Layout";
import { GiltButton } from "#look/buttons";
import { NoteText, PartTitle } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { DayCard } from "#modules/seven_day_reward/DayCard";

const SIZE = [136, 400] as const;

const card = (
	<DayCard size={SIZE} with={[<Frame frame="row" size={SIZE} />]}>
		<PartTitle name="day" y={168} />
		<GoodsRow
			name="rewards"
			cell={<GoodsItem size={[76, 76]} />}
			size={[76, 260]}
			y={16}
			with={[<Layout direction="column" valign="middle" gap={10} />]}
		/>
		<GiltButton name="btnTake" text="领取" size={[108, 48]} y={-162} />
		<Seal name="taken" text="已领" stamped size={[52, 52]} y={-160} />
		<NoteText name="later" text="未到" y={-162} fontSize={20} />
	</DayCard>
);

/** A window with a card for each of seven days. */
export const DaysWindow = ({ title }: { title: string }) => (
	<PopupWindow title={title} size={[1080, 560]}>
		<DataScrollList
			name="list"
			row={card}
			horizontal
			vertical={false}
			size={[1004, 404]}
			y={-26}
			gap={8}
		/>
	</PopupWindow>
);
