/*
 * Lays out the tile variant of the common activity's content. It hands a tile template to the
 * shared list parts, where the plain content uses their defaults.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Seal } from "#core/look/Seal";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { ValueText } from "#look/texts";
import { OfferTile } from "#modules/common_activity/OfferTile";
import { listParts } from "../activity/list";
import { PANEL } from "../activity/parts";

/**
 * The head and the medal take the same spot, so a tile has room for one of them. The head's own
 * name lands at 40 - 78 = -38, exactly where the tile's other name stands.
 */
const tile = (
	<OfferTile size={[250, 226]} with={[<Frame frame="card" />]}>
		<GeneralHead name="head" size={[110, 110]} y={40}>
			<ValueText name="name" fontSize={24} y={-78} />
		</GeneralHead>
		<Frame name="medal" frame="medal_ochre" size={[110, 110]} y={40}>
			<Sprite name="picture" size={[64, 64]} />
		</Frame>
		<ValueText name="name" fontSize={24} y={-38} />
		<ValueText name="offer" color={colors.gain} room={226} y={-76} />
		<Seal name="used" size={[66, 66]} text="已用" stamped x={80} y={66} />
	</OfferTile>
);

// The window adds the panel component of the activity.
export default <Group size={PANEL}>{listParts(tile, 4)}</Group>;
