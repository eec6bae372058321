/*
 * Shows a tab with three kinds of corps battle on the left and the signed-up members on the right.
 * Each kind is a `Kind` row with its own scenery, and carries both a text for no battle and a
 * group of battle details.
 */
import { Frame } from "#core/look/Frame";
import { RowFrame } from "#core/look/RowFrame";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { RoundButton } from "#look/buttons";
import { Column } from "#look/facts";
import { Landscape } from "#look/painting";
import { LEFT } from "#look/places";
import { NoteText, PopupTitle, ValueText } from "#look/texts";
import { SectionTitle, TabBody } from "#look/windows";
import { CorpBattleSignInView } from "#modules/corp_battle/CorpBattleSignInView";
import { CropBattleSignInTypeItem } from "#modules/corp_battle/CropBattleSignInTypeItem";
import { SignedUpPanel } from "./signedUp";

/**
 * Shared by the row and its `sel` frame, so that the selection covers the row exactly.
 */
const SIZE = [760, 194] as const;

interface KindProps {
	readonly title: string;
	/**
	 * Name of a picture under `images/MapBg`; `place` is looked up under `images/Place`.
	 */
	readonly scene: string;
	/** What is fought for. */
	readonly place: string;
}

/**
 * `empty` and `content` overlap within `info` and both start active, so one has to be hidden when
 * the state is known.
 */
const Kind = ({ title, scene, place }: KindProps) => (
	<CropBattleSignInTypeItem size={SIZE} with={[<RowFrame />]}>
		<Frame name="sel" frame="row_selected" size={SIZE} active={false} />
		<Landscape path={`images/MapBg/${scene}`} size={[340, 170]} x={-198}>
			<Sprite path={`images/Place/${place}`} scale={0.46} y={-12} />
		</Landscape>
		<Group name="info" x={170}>
			<SectionTitle title={title} size={[360, 34]} y={58} />
			<NoteText name="empty" text="暂无战事" fontSize={22} y={-16} />
			<Group name="content">
				<PopupTitle name="nameLb" anchor={LEFT} x={-170} room={260} />
				<ValueText name="timeLb" anchor={LEFT} x={-170} y={-50} />
				<RoundButton name="checkNode" frame="round_next" x={150} y={-20} />
			</Group>
		</Group>
	</CropBattleSignInTypeItem>
);

/**
 * Three rows of 194 and two gaps of 10 make 602, the height of the panel beside them, and y = 301
 * is half of that. Another row or gap breaks this match.
 */
export default (
	<CorpBattleSignInView name="corp_battle_sign_ui">
		<TabBody>
			<Column name="kinds" gap={10} x={-275} y={301}>
				<Kind title="城池之战" scene="land221" place="erji" />
				<Kind title="农田之战" scene="land121" place="farmland" />
				<Kind title="银矿之战" scene="land223" place="silver_mine" />
			</Column>
			<SignedUpPanel size={[540, 602]} x={385} />
		</TabBody>
	</CorpBattleSignInView>
);
