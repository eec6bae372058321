/*
 * Shows one or two pieces of equipment side by side in a popup, each as a compact card with its
 * actions below. Both sides come from one component and contain the same node names, so a lookup
 * has to start from the left or right node.
 */
import { Layout } from "#engine/Layout";
import { CinnabarButton, GiltButton, PatinaButton } from "#look/buttons";
import { Popup } from "#look/windows";
import { GeneralEquipDetailUI } from "#modules/general/equip/GeneralEquipDetailUI";
import { CARD_WIDTH, Card } from "../../equipment/card";

const BUTTON = [85, 48] as const;

/**
 * The height of 0 is only a start: hugging makes it the card, the gap of 12 and the 48 of the
 * buttons.
 */
const Side = ({ name }: { name: string }) => (
	<Layout
		name={name}
		size={[CARD_WIDTH, 0]}
		direction="column"
		hug="height"
		gap={12}
	>
		<Card compact />
		<Layout name="buttons" size={[CARD_WIDTH, 48]} gap={8} align="center">
			<CinnabarButton name="btnUnequip" text="卸下" size={BUTTON} />
			<PatinaButton name="btnIntensify" text="强化" size={BUTTON} />
			<PatinaButton name="btnCast" text="#70041#" size={BUTTON} />
			<PatinaButton name="btnRefine" text="#11043#" size={BUTTON} />
			<GiltButton name="btnEquip" text="#80021#" size={BUTTON} />
		</Layout>
	</Layout>
);

/**
 * Aligned at the top, so cards of unequal height still begin on one line.
 */
export default (
	<GeneralEquipDetailUI name="GeneralEquipDetailUI">
		<Popup title="装备详情" width={440}>
			<Layout name="panels" hug="both" gap={32} valign="top">
				<Side name="nodeEquipDetailLeft" />
				<Side name="nodeEquipDetailRight" />
			</Layout>
		</Popup>
	</GeneralEquipDetailUI>
);
