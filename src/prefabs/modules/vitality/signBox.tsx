/*
 * Builds the popup for the daily check-in: a row of columns, one for each day of CHECKIN_DAYS,
 * above a single button whose text is not set here.
 */
import { RowFrame } from "#core/look/RowFrame";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { GiltButton } from "#look/buttons";
import { GoodsCells } from "#look/goods";
import { PartTitle } from "#look/texts";
import { Popup } from "#look/windows";
import { VitailtySignBox } from "#modules/vitality/VitailtySignBox";
import { CHECKIN_DAYS } from "#rules/livenessRules";

/**
 * Seven columns fill the row exactly, 7 * 130 + 6 * 9 = 964, so more days need narrower columns or
 * a wider popup.
 */
export default (
	<VitailtySignBox name="signBox">
		<Popup title="每日签到" width={1040}>
			<Layout name="days" size={[964, 260]} gap={9}>
				{Array.from({ length: CHECKIN_DAYS }, (_, i) => (
					<Group size={[130, 260]} with={[<RowFrame />]}>
						<PartTitle text={`第${i + 1}天`} y={100} />
						<GoodsCells
							name="goods"
							side={84}
							y={-22}
							direction="column"
							hug="both"
							gap={10}
						/>
					</Group>
				))}
			</Layout>
			<GiltButton name="btn" />
		</Popup>
	</VitailtySignBox>
);
