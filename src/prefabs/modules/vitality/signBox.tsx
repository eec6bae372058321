import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsRow } from "#core/common/GoodsRow";
import { RowFrame } from "#core/look/RowFrame";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { GiltButton } from "#look/buttons";
import { PartTitle } from "#look/texts";
import { Popup } from "#look/windows";
import { VitailtySignBox } from "#modules/vitality/VitailtySignBox";
import { CHECKIN_DAYS } from "#utils/livenessRules";

export default (
	<VitailtySignBox name="signBox">
		<Popup title="每日签到" width={1040}>
			<Layout name="days" size={[964, 260]} gap={9}>
				{Array.from({ length: CHECKIN_DAYS }, (_, i) => (
					<Group size={[130, 260]} with={[<RowFrame />]}>
						<PartTitle text={`第${i + 1}天`} y={100} />
						<GoodsRow
							name="goods"
							cell={<GoodsItem size={[84, 84]} />}
							y={-22}
							with={[<Layout direction="column" hug="both" gap={10} />]}
						/>
					</Group>
				))}
			</Layout>
			<GiltButton name="btn" />
		</Popup>
	</VitailtySignBox>
);
