/*
 * Builds the panel of those signed up for a corps battle, used at two sizes. Everything inside is
 * derived from the given size, and `SignedUpList` is attached to the panel.
 */
import { NameLabel } from "#core/common/NameLabel";
import { RowFrame } from "#core/look/RowFrame";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { RecyclingList } from "#engine/RecyclingList";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, SectionTitle } from "#look/windows";
import { SignedUpList } from "#modules/corp_battle/SignedUpList";

export function SignedUpPanel({
	size: [width, height],
	...props
}: NodeProps & { size: readonly [number, number] }) {
	// Row width: 380 in a panel of 420, 500 in one of 540.
	const inner = width - 40;
	// Built per call because its places depend on `inner`. At 380 the name starts at -130 with
	// room up to 80, and the level ends at 170.
	const row = (
		<Group size={[inner, 60]} with={[<RowFrame />]}>
			<NoteText name="place" x={30 - inner / 2} />
			<NameLabel
				name="name"
				anchor={LEFT}
				x={60 - inner / 2}
				room={inner - 170}
			/>
			<ListText name="level" anchor={RIGHT} x={inner / 2 - 20} />
		</Group>
	);
	// `with` follows the spread, so callers can't displace `SignedUpList`.
	return (
		<Panel
			name="members"
			size={[width, height]}
			{...props}
			with={[<SignedUpList />]}
		>
			<SectionTitle
				name="heading"
				title="参战名单"
				size={[inner - 40, 34]}
				x={-20}
				y={height / 2 - 30}
			/>
			<RecyclingList
				name="list"
				size={[width - 12, height - 68]}
				y={-22}
				gap={6}
				row={row}
			>
				<ScrollBar />
			</RecyclingList>
			<EmptyState
				name="empty"
				text="军团战尚未开始"
				picture="images/MenuIcon/battle"
			/>
		</Panel>
	);
}
