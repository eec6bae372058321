/*
 * Shows the applicants to a guild beside its board, with buttons to refuse, accept or switch
 * automatic approval. Heading and rows take their columns from one table.
 */
import { Seal } from "#core/look/Seal";
import { Group } from "#engine/Group";
import { RecyclingList } from "#engine/RecyclingList";
import { CinnabarButton, GiltButton, PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { RankHeading, RankRow } from "#look/ranks";
import { NoteText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, TabBody } from "#look/windows";
import { CropApplyItem } from "#modules/crop/CropApplyItem";
import { CropApplyView } from "#modules/crop/CropApplyView";
import { Board } from "./parts";

/**
 * Spread into both heading and rows; separate values would let the titles drift from their
 * columns.
 */
const table = { width: 840, columns: [100, 150, 150] };
/**
 * Centre line of the buttons, 43 above the panel's lower edge.
 */
const FOOT = -258;

/**
 * `CropApplyItem` is attached to the ranking row itself, not wrapped round it.
 */
const row = (
	<RankRow {...table} with={[<CropApplyItem />]}>
		<Seal name="seal" size={[48, 48]} x={-372} />
	</RankRow>
);

/**
 * Refuse and accept start as not ready. `auto_btn` and `auto_off_btn` occupy the same spot, so
 * only one should be visible at a time.
 */
export default (
	<CropApplyView name="crop_apply_ui">
		<TabBody>
			<Board name="centerPanel" x={-445} />
			<Panel name="content" size={[880, 602]} x={215}>
				<RankHeading
					{...table}
					titles={["", "申请人", "等级", "声望", "贡献"]}
					y={276}
				/>
				<RecyclingList
					name="scrollLimited"
					size={[868, 468]}
					y={22}
					gap={6}
					row={row}
				>
					<ScrollBar />
				</RecyclingList>
				<EmptyState name="empty" text="暂时无人申请" active={false} />
				<Group name="autoNode" x={-320} y={FOOT}>
					<PatinaButton name="auto_btn" text="自动批准" />
					<PatinaButton name="auto_off_btn" text="取消自动" />
					<NoteText name="rule" anchor={LEFT} x={112} />
				</Group>
				<CinnabarButton
					name="refuse_btn"
					text="拒绝"
					x={100}
					y={FOOT}
					isReady={false}
				/>
				<GiltButton
					name="accept_btn"
					text="批准"
					x={320}
					y={FOOT}
					isReady={false}
				/>
			</Panel>
		</TabBody>
	</CropApplyView>
);
