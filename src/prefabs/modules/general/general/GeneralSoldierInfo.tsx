/*
 * Builds the panel with the soldiers of a general: three cards on top, then name, strength bar,
 * description or skills, a grid of rates and a row of buttons. The first two cards are alike,
 * while the third place holds two nodes, a card that starts hidden and a button that shows in its
 * stead. The bottom row is doubled in the same way, with one set of buttons hidden at first. Each
 * such pair shares its position, so one must be hidden when the other is shown.
 */
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { SoldierBar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { GiltTag } from "#look/marks";
import { LEFT } from "#look/places";
import { ListText, NoteText, PartTitle, ValueText } from "#look/texts";
import { SectionTitle } from "#look/windows";
import { GeneralSoldierInfoUI } from "#modules/general/soldiers/GeneralSoldierInfoUI";
import { RateGrid, SoldierPicture } from "../com/soldiers";

/**
 * Cards stand 166 apart, at -166, 0 and 166, which leaves gaps of 10. Together they take 3 * 156 +
 * 20 = 488, the width of the section title.
 */
const CARD = [156, 186] as const;
/**
 * Shared by the cards, the command button and the flash, so they move together. The flash at x -83
 * lies midway between the first two cards.
 */
const CARD_Y = 159;
/**
 * Three buttons and two gaps of 16 fill the row exactly: 3 * 152 + 32 = 488.
 */
const BUTTON = [152, 56] as const;

/**
 * The props come after the defaults, so a caller can replace size or y, but the frame comes last
 * and stays fixed. Children are added after the common content, as the first two cards do with
 * their seal plate.
 */
const Card = ({ children, ...props }: NodeProps) => (
	<Button size={CARD} y={CARD_Y} {...props} with={[<Frame frame="row" />]}>
		<Frame name="on" frame="row_selected" size={CARD} />
		<SoldierPicture side={132} y={16} />
		<GiltTag name="fights" text="出战" x={-38} y={74} />
		<ValueText name="nameLb" y={-70} room={144} />
		{children}
	</Button>
);

/**
 * Used twice at the same y, for noCommandNode and commandNode. The first holds four buttons, of
 * which intensifyBtn starts hidden; all four at once would need 656 and overrun the 488 of the
 * row.
 */
const Buttons = (props: NodeProps) => (
	<Layout size={[488, 56]} y={-260} gap={16} align="center" {...props} />
);

/** The soldiers of the selected general, 520 × 602. */
export const GeneralSoldierInfo = (props: NodeProps) => (
	<GeneralSoldierInfoUI
		name="nodeSoldierInfo"
		size={[520, 602]}
		{...props}
		with={[<Frame frame="panel" />]}
	>
		<SectionTitle title="所部兵马" size={[488, 34]} y={275} />
		<Group name="selecteNode">
			{[0, 1].map((i) => (
				<Card name={String(i)} x={(i - 1) * 166}>
					<Frame
						name="nodeSoulSeal"
						frame="plate"
						size={[120, 26]}
						y={-33}
						active={false}
					>
						<NoteText name="lblSkillName" room={112} />
					</Frame>
				</Card>
			))}
		</Group>
		<Card name="commandHead" x={166} active={false} />
		<Button
			name="commandBtn"
			size={CARD}
			x={166}
			y={CARD_Y}
			with={[<Frame frame="well" />]}
		>
			<Group name="add">
				<Frame frame="round_plus" size={[60, 60]} y={18} />
				<ListText text="#11035#" y={-50} fontSize={22} />
			</Group>
			<Group name="tipNode">
				<Sprite
					path="images/MenuIcon/locked"
					size={[52, 52]}
					y={26}
					opacity={130}
				/>
				<NoteText
					text="#11011#"
					size={[104, 56]}
					y={-42}
					overflow="grow"
					align="center"
				/>
			</Group>
		</Button>
		<PartTitle
			name="nameLb"
			x={-240}
			y={38}
			anchor={LEFT}
			fontSize={30}
			room={220}
		/>
		<SoldierBar name="soldiers" text="" size={[252, 24]} x={118} y={38} />
		<ListText
			name="descLb"
			size={[480, 56]}
			y={14}
			anchor={[0.5, 1]}
			overflow="grow"
			align="left"
		/>
		<Group name="skillNode" y={-16} active={false}>
			{[0, 1, 2].map((k) => (
				<Button name={`spSkillFrame${k}`} size={[64, 64]} x={-212 + k * 166}>
					<ListText name="lblLv" x={42} anchor={LEFT} />
				</Button>
			))}
		</Group>
		<RateGrid name="infoNode" y={-139} />
		<Buttons name="noCommandNode">
			<PatinaButton name="skinBtn" text="#6979#" size={BUTTON} />
			<PatinaButton name="resetBtn" text="#1360#" size={BUTTON} />
			<GiltButton
				name="intensifyBtn"
				text="#1362#"
				size={BUTTON}
				active={false}
			/>
			<GiltButton name="transferBtn" text="#1369#" size={BUTTON}>
				<RedPoint name="redpoint" x={70} y={24} active={false} />
			</GiltButton>
		</Buttons>
		<Buttons name="commandNode" active={false}>
			<PatinaButton name="selectBtn" text="#11035#" size={BUTTON} />
			<GiltButton name="goBtn" text="#11036#" size={BUTTON} />
		</Buttons>
		<Flash name="flash" x={-83} y={CARD_Y} />
	</GeneralSoldierInfoUI>
);
