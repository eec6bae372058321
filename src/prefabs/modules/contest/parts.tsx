import { NameLabel } from "#core/common/NameLabel";
import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import { Align } from "#engine/Align";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import type { Element, NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { Painting } from "#look/painting";
import { LEFT } from "#look/places";
import { NoteText, PartTitle } from "#look/texts";
import { EmptyState, Medal, type MedalHue } from "#look/things";
import { Panel } from "#look/windows";
import { DuelLine } from "#modules/contest/DuelLine";
import { RecordList } from "#modules/contest/RecordList";

type Size = readonly [width: number, height: number];

/** The landscape in which a contest is held. */
export const Ground = ({ place, ...props }: NodeProps & { place: string }) => (
	<Painting path={`images/modules/contest/${place}`} {...props} />
);

/** A list with a scroll bar, and a line of text while it is empty, or the children. */
export const Records = ({
	row,
	size,
	empty = "暂无记录",
	columns = 1,
	children,
	...props
}: NodeProps & {
	row: Element;
	size: Size;
	empty?: string;
	columns?: number;
}) => (
	<RecordList
		name="list"
		size={size}
		gap={6}
		columns={columns}
		row={row}
		{...props}
	>
		<ScrollBar />
		{children ? (
			<Group
				name="empty"
				active={false}
				with={[<Align middleX={0} middleY={0} />]}
			>
				{children}
			</Group>
		) : (
			<EmptyState
				name="empty"
				text={empty}
				active={false}
				with={[<Align middleX={0} middleY={0} />]}
			/>
		)}
	</RecordList>
);

/** A list of rows 64 high for a pop-up, which is then no higher than they are. */
export const ShortRecords = ({
	width,
	row,
}: {
	width: number;
	row: Element;
}) => (
	<ShortList
		name="list"
		size={[width, 0]}
		gap={6}
		step={70}
		mostRows={6}
		row={row}
	>
		<ScrollBar />
	</ShortList>
);

/** A light on its parent that tells that something waits there. */
export const Glow = ({
	path,
	sample = 10,
	...props
}: NodeProps & { path: string; sample?: number }) => (
	<EffectNode
		name="glow"
		path={`effect/ui/${path}`}
		sample={sample}
		loop
		active={false}
		{...props}
	/>
);

/** A medal that leads to one of a contest's side windows. */
export const Door = ({
	icon,
	...props
}: NodeProps & { icon: string; text: string; hue?: MedalHue }) => (
	<Medal size={[64, 64]} picture={`images/MenuIcon/${icon}`} {...props} />
);

/** Doors beside each other on a panel. */
export const Doors = ({
	size,
	gap = 40,
	children,
	...props
}: NodeProps & { size: Size; gap?: number }) => (
	<Panel size={size} {...props}>
		<Layout name="button" hug="both" gap={gap} y={10}>
			{children}
		</Layout>
	</Panel>
);

export const ReplayButton = (props: NodeProps) => (
	<PatinaButton name="replay" text="回放" size={[84, 40]} {...props} />
);

const DuelSide = ({ room, ...props }: NodeProps & { room: number }) => (
	<Group {...props}>
		<PartTitle name="result" x={14} />
		<Layout
			name="texts"
			direction="column"
			align="left"
			hug="both"
			anchor={LEFT}
			x={36}
		>
			<NameLabel name="name" fontSize={20} room={room} />
			<NoteText name="note" />
		</Layout>
	</Group>
);

/** Two players, who won, and the way to the replay. */
export const duelRow = (
	<DuelLine size={[944, 64]} with={[<RowFrame />]}>
		<Group name="duel">
			<NoteText name="heading" fontSize={20} anchor={LEFT} x={-452} />
			<DuelSide name="side0" x={-280} room={230} />
			<Sprite path="images/MenuIcon/battle" size={[34, 34]} x={20} />
			<DuelSide name="side1" x={70} room={230} />
			<ReplayButton x={412} />
		</Group>
	</DuelLine>
);

/** The same for a side panel: the players stand below each other. */
export const narrowDuelRow = (
	<DuelLine size={[296, 82]} with={[<RowFrame />]}>
		<Group name="duel">
			<DuelSide name="side0" x={-140} y={16} room={150} />
			<DuelSide name="side1" x={-140} y={-16} room={150} />
			<NoteText name="heading" fontSize={17} x={98} y={23} />
			<ReplayButton x={98} y={-10} size={[80, 38]} />
		</Group>
	</DuelLine>
);
