/*
 * Lays out a window that compares two pairs of soldier types side by side, the left one with lock
 * toggles and the right one with a picture for when there is nothing to compare yet. Both halves
 * come from the same Side component, so their inner node names match and the half's own name tells
 * them apart. What differs between them is passed in as children. The buttons for skins, reset and
 * replace run along the bottom.
 */
import { PayButton } from "#core/common/PayButton";
import { colors } from "#core/look/colors";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { Toggle } from "#engine/Toggle";
import { ToggleGroup } from "#engine/ToggleGroup";
import { PatinaButton } from "#look/buttons";
import { RowToggle, tick } from "#look/fields";
import { Landscape } from "#look/painting";
import { LEFT } from "#look/places";
import { NoteText, SceneText, ValueText } from "#look/texts";
import { Panel, PopupWindow, SectionTitle } from "#look/windows";
import { Squad } from "#modules/battle/army/Squad";
import { GeneralSoldierResetPopView } from "#modules/general/soldiers/GeneralSoldierResetPopView";
import { RateGrid, SoldierPicture } from "../com/soldiers";

const CARD = [226, 160] as const;
/**
 * Centres the two cards around the middle: at 226 wide and 117 either way they leave a gap of 2 *
 * 117 - 226 = 8. The lock toggles use it too, so they follow their cards.
 */
const cardX = (i: number) => (i ? 117 : -117);

/**
 * Caller props are spread after the defaults and may override size and y. The children are taken
 * out of the props and placed after the pair, in the panel's own coordinates rather than the
 * pair's.
 */
const Side = ({ title, children, ...props }: NodeProps & { title: string }) => (
	<Panel size={[488, 440]} y={14} {...props}>
		<SectionTitle title={title} size={[460, 34]} y={194} />
		<Group name="pair">
			<ToggleGroup name="soldier" y={90}>
				{[0, 1].map((i) => (
					<RowToggle name={String(i)} size={CARD} x={cardX(i)}>
						<SoldierPicture side={112} y={16} />
						<ValueText name="nameLb" y={-59} room={210} />
					</RowToggle>
				))}
			</ToggleGroup>
			<RichText
				name="desc"
				y={-26}
				fontSize={20}
				maxWidth={456}
				color={colors.body}
			/>
			<RateGrid name="property" size={[460, 145]} y={-134} />
		</Group>
		{children}
	</Panel>
);

/**
 * Lock toggles are named from 1 but soldier cards from 0, so toggle1 belongs to card 0. The offset
 * of 84 puts each toggle in the upper right corner of its card. On the right, the empty landscape
 * covers the same area as the pair, so the two are alternatives and should not be visible
 * together.
 */
export default (
	<GeneralSoldierResetPopView name="GeneralSoldiersResetPopUI">
		<PopupWindow title="#20047#" size={[1060, 630]}>
			<Side name="leftNode" title="#1417#" x={-249}>
				<Group name="lockTc" y={132}>
					{[0, 1].map((i) => (
						<Toggle name={`toggle${i + 1}`} size={[56, 72]} x={cardX(i) + 84}>
							{tick({ y: 10 })}
							<NoteText text="锁定" y={-22} />
						</Toggle>
					))}
				</Group>
			</Side>
			<Side name="rightNode" title="#1418#" x={249}>
				<Landscape
					name="empty"
					path="images/MapBg/zc324"
					size={[460, 376]}
					y={-20}
				>
					{[0, 1].map((i) => (
						<Squad name={`squad${i}`} x={i ? 104 : -104} y={-60} scale={1.5} />
					))}
					<SceneText text="改编后，新的兵种将在这里等你取舍" y={-156} />
				</Landscape>
			</Side>
			<PatinaButton name="btnSkin" text="#20093#" x={-393} y={-256} />
			<NoteText name="free" x={-265} y={-256} anchor={LEFT} fontSize={20} />
			<PayButton
				name="resetBtn"
				text="#1420#"
				priceAt="left"
				x={165}
				y={-256}
			/>
			<PatinaButton name="replaceBtn" text="#1419#" x={393} y={-256} />
		</PopupWindow>
	</GeneralSoldierResetPopView>
);
