import type { ListedLegion } from "#cache/Legion";
import { legionIcon } from "#cache/new_world/NewWorldLegionData";
import { RankLine } from "#core/common/RankLine";
import { EventEnum } from "#core/enum/EventEnum";
import { keepAsking } from "#core/view/keepAsking";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";

const load = () => send(P.C_2_S_NEWWORLD_LEGION_RANK, { pos: 0 });

/** All legions of the season. The role's own is marked, or the one that a recruit notice has named. */
export class LegionRankView extends ViewBase {
	private search = "";

	override init(wish?: { search?: string }): void {
		this.search = wish?.search ?? "";
	}

	override onLoad(): void {
		this.list.onRow((row, legion, index) => {
			const {
				legion_id,
				legion_name: name,
				country_id: country,
				level,
				member_num,
				flag,
			} = legion;
			const isOwn = this.search
				? name === this.search
				: legion_id === app.role.newWorld.myLegionId;
			row.ensure(RankLine).setData({
				rank: index + 1,
				name,
				country,
				values: [level, member_num],
				isOwn,
			});
			row.part("banner", Sprite).replaceBy(legionIcon(flag));
		});
		listen(this, EventEnum.NEW_WORLD_LEGION_INFO_UPDATE, () => this.draw());
		receive(this, P.S_2_C_NEWWORLD_LEGION_RANK, ({ legion_ary }) => {
			this.node.need("body/panel/empty").active = !legion_ary.length;
		});
		keepAsking(this, load);
	}

	override onEnable(): void {
		load();
		this.draw();
	}

	private get list(): RecyclingList<ListedLegion> {
		return this.node.part("body/panel/list", RecyclingList<ListedLegion>);
	}

	private draw(): void {
		const { legions, ownName, isInLegion } = app.role.legion;
		const scene = this.node.need("body/scene");
		this.list.setData(legions);
		scene.part("own", Label).text = ownName;
		scene.part("howToJoin", Label).text = isInLegion
			? ""
			: lang("newworld.countrywar.info11");
	}
}
