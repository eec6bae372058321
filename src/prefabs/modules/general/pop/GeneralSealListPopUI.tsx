/*
 * Lays out a window of seals: a list to pick from on the left and the details of the picked one on
 * the right, with its facts and either the means to buy it or a button to wear it. An empty popup
 * stands beside the window for when there are no seals.
 */
import { PayButton } from "#core/common/PayButton";
import { colors } from "#core/look/colors";
import { PickList } from "#core/look/PickList";
import { PushButton } from "#core/look/PushButton";
import { Group } from "#engine/Group";
import { RichText } from "#engine/RichText";
import { Bar } from "#look/bars";
import { PatinaButton } from "#look/buttons";
import { EmptyPopup } from "#look/empty";
import { Facts, Stand } from "#look/facts";
import { ScrollBar } from "#look/lists";
import { RIGHT } from "#look/places";
import { ListText } from "#look/texts";
import { Panel, PopupWindow } from "#look/windows";
import { GeneralSealBigItem } from "#modules/general/seal/GeneralSealBigItem";
import { GeneralSealListPopView } from "#modules/general/seal/GeneralSealListPopView";
import { SEAL_ROW_HEIGHT, SealCell, sealRowParts } from "../seal/parts";

/**
 * The width passed to sealRowParts must match the row's own 500. The share button and the price
 * take the same lower right corner, so they would overlap if both were shown.
 */
const row = (
	<GeneralSealBigItem size={[500, SEAL_ROW_HEIGHT]}>
		{sealRowParts(500)}
		<PatinaButton name="btnShare" text="#53#" size={[90, 40]} x={192} y={-16} />
		<RichText
			name="price"
			fontSize={20}
			color={colors.title}
			anchor={RIGHT}
			x={234}
			y={-16}
		/>
	</GeneralSealBigItem>
);

/**
 * The buy group's btnBuy and btnWear share y -228, so the group has to be hidden while btnWear
 * shows.
 */
export default (
	<GeneralSealListPopView name="GeneralSealListPopUI">
		<PopupWindow title="#1749#" size={[1040, 640]}>
			<Panel name="left" size={[530, 526]} x={-220} y={-28}>
				<PickList name="list" row={row} gap={6} padding={8} size={[524, 518]}>
					<ScrollBar />
				</PickList>
			</Panel>
			<Group name="detail" x={272} y={-28}>
				<Stand cloth="gold" size={[424, 260]} y={133}>
					<SealCell side={160} y={22} />
				</Stand>
				<Facts rows={2} columns={2} cell={[210, 42]} y={-52} />
				<Group name="buy">
					<ListText name="condition" room={424} y={-110} />
					<Bar name="progress" text="" size={[424, 24]} y={-139} />
					<PayButton name="btnBuy" text="#70013#" y={-228} />
				</Group>
				<PushButton name="btnWear" size={[200, 60]} y={-228} />
			</Group>
		</PopupWindow>
		<EmptyPopup text="没有可用的兵符" />
	</GeneralSealListPopView>
);
