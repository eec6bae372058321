/*
 * Lays out a window for swapping equipment between two generals, as mirrored halves: a list to
 * choose from on the outside and the chosen general's worn equipment next to it.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import type { NodeProps } from "#engine/jsx-runtime";
import { GiltButton } from "#look/buttons";
import { CheckBox } from "#look/fields";
import { Panel, PopupWindow } from "#look/windows";
import { SLOT_TYPES } from "#modules/general/equip/dressing";
import { GeneralBodyEquipUI } from "#modules/general/equip/GeneralBodyEquipUI";
import { GeneralExchangePopView } from "#modules/general/equip/GeneralExchangePopView";
import { GeneralChoiceList } from "../com/GeneralListPanel";
import { Slot, Title } from "../equip/worn";

/**
 * LEFT and RIGHT are module types here, not the anchors that other layouts import under these
 * names.
 */
const {
	GENERAL_EQUIP_EXCHANGE_LEFT: LEFT,
	GENERAL_EQUIP_EXCHANGE_RIGHT: RIGHT,
} = HEAD_MODULE_TYPE;

/**
 * Slots fill two rows of four: index 5 gives x 70 * 1 - 105 = -35 and y -162. An index of 8 would
 * land on slot 4, so SLOT_TYPES must not exceed eight entries.
 */
const Worn = ({
	moduleType,
	...props
}: NodeProps & { moduleType: HEAD_MODULE_TYPE }) => (
	<Panel
		size={[300, 450]}
		y={15}
		{...props}
		with={[<GeneralBodyEquipUI moduleType={moduleType} />]}
	>
		<GeneralPortrait name="portrait" size={[180, 240]} y={95} />
		<Title y={-6} />
		{SLOT_TYPES.map((type, i) => (
			<Slot
				type={type}
				side={64}
				x={70 * (i % 4) - 105}
				y={i < 4 ? -70 : -162}
			/>
		))}
	</Panel>
);

/**
 * A list and the panel beside it must get the same moduleType, since that value is what ties the
 * two together.
 */
export default (
	<GeneralExchangePopView name="GeneralExchangePopUI">
		<PopupWindow title="#20092#" size={[1200, 640]}>
			<GeneralChoiceList
				name="nodeLeftList"
				moduleType={LEFT}
				height={526}
				x={-440}
				y={-23}
			/>
			<Worn name="nodeLeftEquip" moduleType={LEFT} x={-155} />
			<Worn name="nodeRightEquip" moduleType={RIGHT} x={155} />
			<GeneralChoiceList
				name="nodeRightList"
				moduleType={RIGHT}
				height={526}
				x={440}
				y={-23}
			/>
			<CheckBox name="togFlag" text="#94#" size={[150, 60]} x={-200} y={-254} />
			<GiltButton name="btnExchange" text="#93#" y={-254} />
		</PopupWindow>
	</GeneralExchangePopView>
);
