/*
 * Previews the pass rewards in two titled sections. Ordinary ones get a single row of ten, the
 * advanced ones two rows of the same width.
 */
import { Popup, SectionTitle } from "#look/windows";
import { EmperorEdictPreviewView } from "#modules/emperor_edict/EmperorEdictPreviewView";
import { GoodsGrid } from "./goodsGrid";

export default (
	<EmperorEdictPreviewView name="emperor_edict_preview_ui">
		<Popup title="#23404#" width={1082} gap={8}>
			<SectionTitle title="普通奖励" size={[1006, 34]} />
			<GoodsGrid name="ordinary" columns={10} rows={1} />
			<SectionTitle title="高级奖励" size={[1006, 34]} />
			<GoodsGrid name="senior" columns={10} rows={2} />
		</Popup>
	</EmperorEdictPreviewView>
);
