/*
 * Supplies fixed data for opening two mail views as samples, one of them with a letter being
 * written.
 */
import { MAIL_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { ByteBuffer } from "#network/ByteBuffer";
import { openView } from "#utils/ui";

/**
 * The two lengths count UTF-8 bytes: four Chinese characters make 12, two make 6.
 */
const card = {
	world_area_id: 1,
	player_name: "百战老将",
	player_name_len: 12,
	corpsName_len: 6,
	lvl: 120,
	honor: 50_000,
	corpsName: "桃园",
	area_zone_index: 0,
	img_type: 0,
	img_id: 5,
	pp: new ByteBuffer(),
};

export default {
	"ALL_MAIL_VIEW.writing": () =>
		openView(V.ALL_MAIL_VIEW, MAIL_TYPE.MAIL_TYPE_PLAYER, {
			name: "百战老将",
			title: "共讨黄巾",
		}),
	PPEVIEW_ROLE_INFO: () => openView(V.PPEVIEW_ROLE_INFO, card),
} satisfies Samples;
