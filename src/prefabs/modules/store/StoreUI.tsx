/*
 * Lays out the warehouse tab: a stock grid with its buttons on the left, and on the right a panel
 * where the equipment card, goods details and empty text share the room. WarehouseEquipInfoView is
 * attached to that panel rather than wrapped around it.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { Countdown } from "#core/look/Countdown";
import { EffectNode } from "#engine/EffectNode";
import { CinnabarButton, GiltButton, PatinaButton } from "#look/buttons";
import { GiltTag } from "#look/marks";
import { LEFT } from "#look/places";
import { NoteText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel } from "#look/windows";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { StoreItemLogic } from "#modules/store/StoreItemLogic";
import { StoreView } from "#modules/store/StoreView";
import { WarehouseEquipInfoView } from "#modules/store/WarehouseEquipInfoView";
import { Card } from "../equipment/card";
import { BUTTONS_Y, StockPanel, TAB_SIZE } from "../intensify/parts";
import { Detail } from "./parts";

/**
 * Props for one button in the bottom row. The const assertion keeps size a pair instead of a
 * number array when it is spread.
 */
const button = (x: number) => ({ size: [170, 58] as const, x, y: BUTTONS_Y });

/**
 * The name and the countdown share y -46, so a cell can show only one of them legibly.
 */
const cell = (
	<StoreItemLogic size={[104, 112]}>
		<EquipmentCell name="cell" size={[84, 84]} y={12} />
		<EffectNode name="ready" sample={10} loop size={[112, 112]} y={12} />
		<GiltTag name="expire_icon" text="临" size={[28, 26]} x={30} y={42} />
		<NoteText name="name" room={104} y={-46} />
		<Countdown name="expire_time" fontSize={18} y={-46} />
	</StoreItemLogic>
);

/**
 * saleBtn and oneKeyDownLevel share x -347, and useBtn and putOn share 347, so one of each pair
 * has to be hidden.
 */
export default (
	<StoreView name="StoreUI" size={TAB_SIZE}>
		<StockPanel
			name="left"
			title="仓库"
			count="item_count_text"
			list="body"
			row={cell}
		>
			<CinnabarButton name="saleBtn" text="#128#" {...button(-347)} />
			<CinnabarButton name="oneKeyDownLevel" text="#1554#" {...button(-347)} />
			<GoodsLine name="res" anchor={LEFT} x={-246} y={BUTTONS_Y} />
			<PatinaButton name="oneKeyGetAll" text="#132#" {...button(161)} />
			<GiltButton name="useBtn" text="#130#" {...button(347)} />
			<GiltButton name="putOn" text="#1543#" {...button(347)} />
		</StockPanel>
		<Panel
			name="info"
			size={[396, 602]}
			x={457}
			with={[<WarehouseEquipInfoView />]}
		>
			<Card anchor={[0.5, 1]} y={287} />
			<Detail name="goods" stand={340} />
			<EmptyState name="empty" text="未选择物品" />
		</Panel>
	</StoreView>
);
