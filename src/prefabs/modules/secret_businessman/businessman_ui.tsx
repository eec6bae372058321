/*
 * Builds the secret merchant's screen: two lists on the left, one of offers for a limited time and
 * one of exchanges, and the details of a choice with its price and button on the right. Each list
 * gets its own row template.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsLine } from "#core/common/GoodsLine";
import { MONEY } from "#core/enum/goodsKinds";
import { PickList } from "#core/look/PickList";
import { RowFrame } from "#core/look/RowFrame";
import type { Element } from "#engine/jsx-runtime";
import { GiltButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { Arrow } from "#look/marks";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Amount } from "#look/things";
import { Panel, ScreenWindow } from "#look/windows";
import { MaterialItem } from "#modules/secret_businessman/MaterialItem";
import { SecretBusinessmanView } from "#modules/secret_businessman/SecretBusinessmanView";
import { TimeLimitItem } from "#modules/secret_businessman/TimeLimitItem";
import { Tag } from "../activity/parts";
import { Detail } from "../store/parts";
import { SideCell } from "./parts";

/**
 * Two rows of 430 with a gap of 8 take 868 of the list's 894.
 */
const ROW = [430, 130] as const;

const offer = (
	<TimeLimitItem size={ROW} with={[<RowFrame />]}>
		<GoodsItem name="goods" size={[98, 98]} x={-150}>
			<ValueText
				name="name"
				fontSize={24}
				room={200}
				anchor={LEFT}
				x={66}
				y={34}
			/>
		</GoodsItem>
		<Amount name="price" x={-50} y={-2} />
		<NoteText name="left" anchor={LEFT} x={-84} y={-36} />
		<Tag name="spr_discount_bg" x={170} y={38} />
	</TimeLimitItem>
);

/**
 * SideCell falls back to 74 × 74 here, so the owned count lies at 22 - 37 - 35 = -50, still inside
 * the row's lower half of 65.
 */
const exchange = (
	<MaterialItem size={ROW} with={[<RowFrame />]}>
		<SideCell name="left" x={-140} y={22} />
		<Arrow y={24} />
		<NoteText name="scale" y={-16} />
		<SideCell name="right" x={140} y={22} />
	</MaterialItem>
);

/**
 * Gives no position, so both lists fill the same place in the panel and only one should be visible
 * at a time.
 */
const List = ({ name, row }: { name: string; row: Element }) => (
	<PickList name={name} row={row} columns={2} gap={8} size={[894, 582]}>
		<ScrollBar />
	</PickList>
);

/**
 * There are three tabs for two lists, so a tab's index is not the index of a list.
 */
export default (
	<SecretBusinessmanView name="businessman_ui">
		<ScreenWindow
			title="神秘商人"
			goods={MONEY}
			tabs={["限时商店", "材料兑换", "神石兑换"]}
			tabSize={[140, 46]}
		>
			<Panel name="left" size={[900, 602]} x={-205} y={-29}>
				<List name="offers" row={offer} />
				<List name="exchanges" row={exchange} />
			</Panel>
			<Panel name="right" size={[400, 602]} x={455} y={-29}>
				<Detail name="detail" />
				<GoodsLine name="price" explains={false} y={-196} />
				<GiltButton name="btn_exchange" text="兑换" y={-252} />
			</Panel>
		</ScreenWindow>
	</SecretBusinessmanView>
);
