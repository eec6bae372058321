/*
 * Lays out the tab where seals are worn: a three-column grid of positions at the left and a
 * summary of the combined bonus at the right. The number of positions comes from the seal rules,
 * and each cell's place and node name are worked out from its index. The summary holds a count, a
 * table of facts, and buttons to wear all, take off all or go on to strengthening.
 */
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Facts, Stand } from "#look/facts";
import { NoteText, PartTitle, SceneText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, TabBody } from "#look/windows";
import { GeneralSealItem } from "#modules/general/seal/GeneralSealItem";
import { GeneralSealUI } from "#modules/general/seal/GeneralSealUI";
import { MOST_SEAL_POSITIONS } from "#rules/sealRules";
import { SealCell } from "./parts";

const POSITION = [280, 188] as const;

/**
 * The index runs row by row from the top left: place 0 lands at (-288, 195), place 4 at (0, 0) and
 * place 8 at (288, -195). The add mark sits on the same spot as the seal cell, and the note and
 * level lie over the facts, so a position is drawn either as filled or as vacant, not both.
 */
const Position = ({ place }: { place: number }) => (
	<GeneralSealItem
		name={`position${place}`}
		size={POSITION}
		x={288 * ((place % 3) - 1)}
		y={195 * (1 - Math.floor(place / 3))}
		with={[<Frame frame="row" />, <Button />]}
	>
		<SealCell side={110} x={-68} y={18} />
		<Frame name="add" frame="round_plus" x={-68} y={18} />
		<Facts rows={4} cell={[132, 30]} bare x={64} />
		<NoteText name="note" fontSize={20} x={62} y={18} />
		<NoteText name="level" x={62} y={-12} />
	</GeneralSealItem>
);

/**
 * The panel has room for three rows. A tenth position would get y 195 * (1 - 3) = -390, beyond the
 * panel's lower edge at -301, so a larger limit in the rules needs a new grid here.
 */
export default (
	<GeneralSealUI name="GeneralSealUI">
		<TabBody>
			<Panel name="positions" size={[880, 602]} x={-215}>
				{Array.from({ length: MOST_SEAL_POSITIONS }, (_, place) => (
					<Position place={place} />
				))}
			</Panel>
			<Panel name="sum" size={[420, 602]} x={445}>
				<Stand cloth="gold" size={[396, 130]} y={224}>
					<Sprite path="images/Medal/realm_tally" size={[100, 100]} x={-120} />
					<PartTitle text="全军加成" fontSize={34} outline={3} x={56} y={20} />
					<SceneText name="count" x={56} y={-24} />
				</Stand>
				<Facts rows={8} columns={2} cell={[196, 33]} y={2} />
				<EmptyState name="empty" text="佩戴兵符，全军武将皆得加成" />
				<PatinaButton
					name="btnWearAll"
					text="#4193#"
					size={[190, 56]}
					x={-102}
					y={-184}
				/>
				<PatinaButton
					name="btnTakeOffAll"
					text="#4194#"
					size={[190, 56]}
					x={102}
					y={-184}
				/>
				<GiltButton name="btnIntensify" text="#1362#" y={-256} />
			</Panel>
		</TabBody>
	</GeneralSealUI>
);
