/*
 * Builds a popup for giving treasures to one person. The person is at the top, a grid of treasures
 * and the details of the chosen one share the middle, and the buttons for a batch or a single gift
 * are below. Both the empty note and the details start hidden, so the code behind the panel has to
 * switch them on.
 */
import { ConfirmSide } from "#core/look/ConfirmSide";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { PortraitCell } from "#core/look/PortraitCell";
import { Group } from "#engine/Group";
import { GiltButton, PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { ListText, NoteText, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Popup, Well } from "#look/windows";
import { ConfidantFamousPanel } from "#modules/confidant/gifts/ConfidantFamousPanel";
import { Dear, Treasures } from "./parts";

/**
 * The two wells fill this exactly: 572 + a gap of 10 + 242 = 824. Changing one width means moving
 * both wells.
 */
const WIDTH = 824;

/**
 * `icon` and `name` occur under `who` and again under `chosen`, so a search by name has to start
 * from the right group. The empty note's text stands in braces because a plain JSX attribute would
 * keep the backslash and n as two characters.
 */
export default (
	<ConfidantFamousPanel name="ConfidantFamousPanel">
		<Popup title="#3540#" width={900}>
			<Group name="who" size={[WIDTH, 76]}>
				<PortraitCell name="icon" size={[76, 76]} x={-374} />
				<ValueText name="name" x={-320} anchor={LEFT} fontSize={26} />
				<Dear x={180} />
			</Group>
			<Group name="shelf" size={[WIDTH, 288]}>
				<Well size={[572, 288]} x={-126}>
					<Treasures size={[568, 280]} columns={6}>
						<ScrollBar />
					</Treasures>
					<EmptyState
						name="nothing"
						text={"暂无珍宝\n寻访时或有人相赠"}
						active={false}
					/>
				</Well>
				<Well name="detail" size={[242, 288]} x={291}>
					<Group name="chosen" active={false}>
						<ItemCell name="icon" size={[120, 120]} y={66} />
						<ValueText name="name" y={-20} fontSize={24} />
						<NoteText name="words" y={-62} room={226} />
						<ListText name="effect" y={-106} color={colors.gain} />
					</Group>
				</Well>
			</Group>
			<Group size={[WIDTH, 60]}>
				<PatinaButton name="btnOneKey" text="批量赠送" x={-140} />
				<GiltButton
					name="btnSend"
					text="赠送"
					x={140}
					with={[<ConfirmSide beside="btnOneKey" />]}
				/>
			</Group>
		</Popup>
	</ConfidantFamousPanel>
);
